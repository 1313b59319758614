using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Ui.Layout;

/// <summary>Gives its node the size that the content prefers: the text of a label, the children of a row.</summary>
public sealed class ContentFitter : Component
{
    public bool FitsWidth { get; set; } = true;
    public bool FitsHeight { get; set; } = true;

    internal bool Fits(int axis) => axis == 0 ? FitsWidth : FitsHeight;

    protected override void OnEnable() => ((UiNode)Object).LayoutChanged();
}
