using SkiaSharp;

namespace SceneEngine;

/// <summary>A piece of a line that looks the same throughout: letters, or an icon.</summary>
internal readonly record struct TextRun(string Text, FontFace Face, SKColor? Color, Icon? Icon, float X, float Width, string? Link = null, float Scale = 1);
