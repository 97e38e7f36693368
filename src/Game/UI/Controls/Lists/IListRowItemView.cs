namespace OrvikClient.UI.Controls;

/// <summary>One of the things side by side in a row.</summary>
public interface IListRowItemView<DataT>
{
    Action<IListRowItemView<DataT>>? OnItemClick { set; }

    /// <summary>The list that drags on it move.</summary>
    ScrollView? ScrollRect { set; }

    void SetData(DataT data);
}
