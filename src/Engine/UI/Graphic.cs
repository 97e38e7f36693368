namespace SceneEngine;

/// <summary>Something to be seen of an interface element: a text, a picture, a plain surface.</summary>
public abstract class Graphic : Component
{
    private Color color = Color.White;

    /// <summary>Tints what is painted; its alpha is the opacity.</summary>
    public virtual Color Color
    {
        get => color;
        set
        {
            if (SetPropertyUtility.SetStruct(ref color, value))
                Interface.MarkChanged();
        }
    }
}
