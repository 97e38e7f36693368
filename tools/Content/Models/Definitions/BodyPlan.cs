namespace ContentTool.Models.Definitions;

/// <summary>How a model is built and so how it moves; the first word of its definition.</summary>
public enum BodyPlan
{
    FourLegs,
    TwoLegs,
    Flyer,
    Serpent,
    Blob,
    Person,
    Egg,
    Hand,
    Item,
}
