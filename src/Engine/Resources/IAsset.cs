namespace SceneEngine;

/// <summary>Something loaded or made once and shared by all who use it, such as a picture, a clip or a curve: copies of objects share it too.</summary>
public interface IAsset;
