/*
 * Builds a panel on its node whose visibility follows the stored switch under VisibleKey and whose
 * text follows the HudOfferManager's OnOffersCached. The text is kept up to date while the panel
 * is hidden, and both subscriptions end in OnDestroy.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Monetization.HudOffers;
using R3;

namespace Oskavel.Game.DevTools.Menu.Overlays;

/// <summary>Lists the valid offers of the last choice with their weights, while its stored switch is on.</summary>
public sealed class HudOfferDebugInfo : Component
{
    public const string VisibleKey = "HudOfferDebugUI";

    private readonly CompositeDisposable _compositeDisposable = new();

    protected override void OnWake()
    {
        var node = (UiNode)Object;
        node.At(Align.Left, new Vector2(280, 200), new Vector2(90, -100)).AsColumn(); // Clear of the menu's handle.
        node.Add<Group>(group => (group.BlocksInput, group.Alpha) = (false, 0.85f));
        UiNode panel = node.AddPanel(DevLooks.Well, "Offer weights").Node.AsColumn(new Insets(10, DevLooks.Gap), spacing: 0);
        Label weights = panel.AddParagraph("No offer has been valid yet.", DevLooks.Small with { Color = DevLooks.Body.Color });
        GameModel.GetBoolParam(VisibleKey, false).Subscribe(panel.SetActive).AddTo(_compositeDisposable);
        // Empty lists are filtered out, so the last choice that had offers stays readable, and the
        // first text stands until there is one. Weights are read when the list arrives, one line
        // per offer, and do not follow later changes.
        Runtime.Current.World.Find<HudOfferManager>()?.OnOffersCached.Where(static offers => offers.Count > 0)
            .Subscribe(offers => weights.Text = string.Join('\n', offers.Select(static offer => $"{offer.HudOfferType}: {offer.GetWeight()}")))
            .AddTo(_compositeDisposable);
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();
}
