/*
 * Draws a page's dot as two panels that fill the same node, a bright one and a plain one. Template
 * builds both, and Activate shows one and hides the other; until its first call neither has been
 * hidden, so a new dot needs one.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Game.Tutorial.Book;

/// <summary>The dot of one page.</summary>
public sealed class PageIndicatorItem : Component
{
    public static readonly ITemplate<PageIndicatorItem> Template = NodeTemplate.Of("Dot", static node =>
    {
        node.SizeDelta = new Vector2(16);
        // The radius of 8 is half the node's side of 16, which rounds the square into a circle.
        PanelStyle dot = Theme.Current.Track with { Shape = new PanelShape { Radius = 8 } };
        return node.Add(new PageIndicatorItem
        {
            ActiveRoot = node.AddPanel(dot with { Color = Theme.Current.BrightAccent }, "Active").Node.Fill(),
            InActiveRoot = node.AddPanel(dot, "Inactive").Node.Fill(),
        });
    });

    public required SceneObject ActiveRoot { get; init; }

    public required SceneObject InActiveRoot { get; init; }

    public void Activate(bool isActive)
    {
        ActiveRoot.SetActive(isActive);
        InActiveRoot.SetActive(!isActive);
    }
}
