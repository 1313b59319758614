using Oskavel.Game.Features;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;

namespace Oskavel.Game.PublisherSdk.CrossPromotion;

/// <summary>A slot in the HUD that promotes the publisher's other apps. As shipped it is off, and nothing of it is created.</summary>
public sealed class CrossPromoFeature : Feature
{
    public override IReadOnlyList<HudPiece> HudPieces(UISetTypes skin) =>
        Quendle.gameConfig.quenPromoEnabled == 0 ? [] : [new(HudPlaces.Left, Order: 90, CrossPromoWrapper.Template)];
}
