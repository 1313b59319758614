using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Ui.Layout;

/// <summary>Places the children of its node in their order, and passes on what they need together.</summary>
public abstract class LayoutGroup : Component, ILayoutContent
{
    public UiNode Node => (UiNode)Object;

    public Insets Padding
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Where the children lie when there is room to spare.</summary>
    public Align Align
    {
        get;
        set => Set(ref field, value);
    }

    public abstract LayoutNeed Measure(int axis);

    /// <summary>Gives the children their place and size along one axis.</summary>
    internal abstract void Arrange(int axis);

    /// <summary>The children that take part.</summary>
    private protected List<UiNode> Items { get; } = [];

    /// <summary>Called after a pass, so that the list doesn't hold children that are destroyed before the next one.</summary>
    internal void ClearItems() => Items.Clear();

    private protected void CollectItems()
    {
        Items.Clear();
        foreach (SceneObject child in Node.ChildList)
        {
            if (child is UiNode { ActiveSelf: true } node && node.Get<LayoutItem>() is not { Enabled: true, IsIgnored: true })
                Items.Add(node);
        }
    }

    private protected void Set<T>(ref T field, T value)
    {
        if (Replace(ref field, value))
            (Object as UiNode)?.LayoutChanged();
    }

    protected override void OnEnable() => Node.LayoutChanged();
}
