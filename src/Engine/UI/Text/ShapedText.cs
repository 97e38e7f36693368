using SkiaSharp;

namespace SceneEngine;

/// <summary>Glyphs in their places, and how wide they are together.</summary>
internal readonly record struct ShapedText(SKTextBlob? Glyphs, float Width);
