namespace Oskavel.Engine.Ui.Layout;

/// <summary>A component whose content says how large its node should be.</summary>
public interface ILayoutContent
{
    /// <summary>Asked for the width (axis 0) first; the height (axis 1) may depend on the width that the node then has.</summary>
    LayoutNeed Measure(int axis);
}
