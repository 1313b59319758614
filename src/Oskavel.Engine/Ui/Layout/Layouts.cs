using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Ui.Layout;

/// <summary>Rebuilds the marked layouts, each tree of layouts as a whole: first all widths, then all heights.</summary>
internal sealed class Layouts
{
    // A layout whose result changes its own input would go on for ever.
    private const int MostRounds = 10;

    private List<UiNode> _marked = [];
    private List<UiNode> _running = [];
    private bool _isArranging;

    /// <summary>Marks a node whose required size may have changed.</summary>
    public void Mark(UiNode node)
    {
        if (node.IsMarkedForLayout || !(IsControlled(node) || HasControl(node)))
            return;
        node.IsMarkedForLayout = true;
        _marked.Add(node);
    }

    /// <summary>The size of this node has changed, so its own layout has to place its children anew.</summary>
    public void MarkInside(UiNode node)
    {
        if (HasControl(node))
            Mark(node);
    }

    public void Run()
    {
        if (_isArranging)
            return;
        for (int round = 0; _marked.Count > 0 && round < MostRounds; round++)
        {
            (_marked, _running) = (_running, _marked);
            foreach (UiNode node in _running)
            {
                if (!node.IsMarkedForLayout)
                    continue;
                node.IsMarkedForLayout = false;
                if (node.Alive())
                    TryRebuild(node);
            }

            _running.Clear();
        }
    }

    /// <summary>Also for a node that is switched off or not in a scene yet.</summary>
    public void Run(UiNode node)
    {
        if (!_isArranging)
            Rebuild(node);
        Run();
    }

    public static LayoutNeed Measure(UiNode node, int axis)
    {
        LayoutNeed? content = null;
        LayoutItem? item = null;
        foreach (Component component in node.ComponentList)
        {
            if (!component.Enabled || component.IsDestroyed)
                continue;
            if (component is ILayoutContent measured)
                content ??= measured.Measure(axis);
            else if (component is LayoutItem found)
                item = found;
        }

        float own = node.OwnSize[axis];
        LayoutNeed need = content ?? new LayoutNeed(own, own);
        return node.Needs[axis] = item?.Over(need, axis) ?? need;
    }

    // An exception while measuring must not keep the other layouts from being rebuilt.
    private void TryRebuild(UiNode node)
    {
        try
        {
            Rebuild(node);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    private void Rebuild(UiNode node)
    {
        while (IsControlled(node))
            node = (UiNode)node.Parent!;

        _isArranging = true;
        try
        {
            for (int axis = 0; axis < 2; axis++)
            {
                Measure(node, axis);
                Arrange(node, axis);
            }
        }
        finally
        {
            _isArranging = false;
        }
    }

    private static void Arrange(UiNode node, int axis)
    {
        node.IsMarkedForLayout = false;
        if (Part<ContentFitter>(node) is { } fitter && fitter.Fits(axis) && !IsControlled(node))
            node.SizeByLayout(axis, node.Needs[axis].Preferred);
        if (Part<LayoutGroup>(node) is not { } group)
            return;

        group.Arrange(axis);
        group.ClearItems();
        foreach (SceneObject child in node.ChildList)
        {
            if (child is UiNode { ActiveSelf: true } below)
                Arrange(below, axis);
        }
    }

    private static bool HasControl(UiNode node) => Part<LayoutGroup>(node) != null || Part<ContentFitter>(node) != null;

    private static bool IsControlled(UiNode node) =>
        node.Parent is UiNode above && Part<LayoutGroup>(above) != null && Part<LayoutItem>(node) is not { IsIgnored: true };

    private static T? Part<T>(UiNode node) where T : Component
    {
        foreach (Component component in node.ComponentList)
        {
            if (component is T { Enabled: true, IsDestroyed: false } found)
                return found;
        }

        return null;
    }
}
