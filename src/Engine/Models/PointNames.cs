namespace SceneEngine.Models;

/// <summary>The names of attachment points that code asks for.</summary>
public static class PointNames
{
    /// <summary>Above the head: bars, names, hints.</summary>
    public const string Top = "Top";

    /// <summary>What a camera looks at.</summary>
    public const string Camera = "Camera";

    /// <summary>Where attacks of others arrive: the middle of the body.</summary>
    public const string Target = "Target";

    /// <summary>Where the model's own attacks start; more than one are numbered from Fire2 on.</summary>
    public const string Fire = "Fire";

    /// <summary>Where a hand holds a wand or an amulet.</summary>
    public const string Hold = "Hold";

    /// <summary>Where a wand's beam starts.</summary>
    public const string Muzzle = "Muzzle";

    /// <summary>Where the opening effect of a chest comes from.</summary>
    public const string Opening = "Opening";

    /// <summary>Where a character's pet stands, in either world.</summary>
    public const string PetOnGround = "PetOnGround";

    public const string PetInStoneWorld = "PetInStoneWorld";
}
