namespace OrvikClient.Collection;

/// <summary>The stars of a creature. Each place of its template holds what shows a star that the creature has.</summary>
public sealed class StarsView : Component
{
    /// <summary>Stars to come are seen as well.</summary>
    private readonly bool showsEmpty;

    public void Show(int count)
    {
        for (int i = 0; i < Node.Children.Count; i++)
        {
            var place = Node.Children[i];
            place.Owner.SetActive(showsEmpty || i < count);
            place.Children[0].Owner.SetActive(i < count);
        }
    }

    /// <summary>The last one of so many.</summary>
    public RectNode PlaceOf(int count) => (RectNode)Node.Children[Math.Clamp(count, 1, Node.Children.Count) - 1];
}
