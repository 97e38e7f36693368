namespace SceneEngine;

/// <summary>Something to be seen of an interface element: a text, a picture, a plain surface.</summary>
public abstract class Graphic : Component
{
    public virtual Color Color { get; set; } = Color.White;
}
