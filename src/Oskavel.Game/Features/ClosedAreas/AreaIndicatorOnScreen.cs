/*
 * Draws a tag with a star icon, the number of tiles in an area and a disc with a tick. Build
 * creates the label and the disc, and Init then binds them to the reactive values of one Area, so
 * Build must have run before Init. The subscriptions end with _compositeDisposable.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework.Widgets;
using R3;

namespace Oskavel.Game.Features.ClosedAreas;

/// <summary>Shows over an area the stars that it pays when it closes, and a tick while the pending tile would close it.</summary>
public sealed class AreaIndicatorOnScreen() : AreaPointerBase(DisplayTypes.OnScreen)
{
    private static readonly Color MainColor = Color.White;
    private static readonly Color HighlightColor = Color.Parse("A6F27C");

    private Label _rewardAmountLevel = null!;
    private UiNode _closedRoot = null!;

    public override void Init(Area area)
    {
        base.Init(area);
        area.HexCount.CombineLatest(area.ContainsCurrent, static (hexes, containsCurrent) => (hexes, containsCurrent)).Subscribe(now =>
        {
            _rewardAmountLevel.Text = $"{now.hexes}";
            // An area of one tile that contains the pending tile lies on that tile alone, so it
            // keeps MainColor; from 2 tiles on it joins placed ones and gets HighlightColor.
            _rewardAmountLevel.Color = now is { containsCurrent: true, hexes: > 1 } ? HighlightColor : MainColor;
        }).AddTo(_compositeDisposable);
        area.IsClosed.Subscribe(_closedRoot.SetActive).AddTo(_compositeDisposable);
    }

    protected override void Build(UiNode root)
    {
        _rewardAmountLevel = AddTag(Color.Parse("2F3B4AD0"), width: 84, lift: 12);
        _rewardAmountLevel.Node.Fill(new Insets(36, 2, 10, 2));
        // The label sits inside the tag, so its parent is the node that the star and the disc hang
        // on.
        var tag = (UiNode)_rewardAmountLevel.Node.Parent!;
        tag.AddIcon("star", 28).Node.AnchoredPosition = new Vector2(-21, 1);

        _closedRoot = tag.AddDisc("Closed", diameter: 30, Color.Parse("4DB35A"), shadow: 4).Node;
        _closedRoot.AnchoredPosition = new Vector2(40, 18);
        _closedRoot.AddIcon("check", 20, Color.White);
    }
}
