/*
 * Hands the game what it needs to run regions: the manager, the popups, a key counter for the left
 * of the HUD, moves for the autoplay bot, a developer page and a level validator. The manager and
 * the counter are given as recipes, so BuildKeys runs when the HUD piece is built and not when the
 * list is read.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.DevTools.Tools.Validation.Levels;
using Oskavel.Game.Features.Regions.Layouts;
using Oskavel.Game.Features.Regions.Views;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Framework.MovingPoints;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Hud;
using Oskavel.Game.Ui.Screens.Hud.Counters;

namespace Oskavel.Game.Features.Regions;

/// <summary>Parts of the board that lie under clouds until the stars reach their price.</summary>
public sealed class RegionsFeature : Feature
{
    /// <summary>
    /// The method group is passed without being called, so reading the list makes no manager.
    /// </summary>
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<RegionsManager>];

    public override IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) =>
    [
        new UITemplate<RegionUnlockForAdsPopup>(),
        new UITemplate<RegionUnlockConfirmPopup>(),
        new UITemplate<KeysForAdsPopup>(),
    ];

    public override IReadOnlyList<HudPiece> HudPieces(UISetTypes skin) => [new(HudPlaces.Left, 0, NodeTemplate.Of("Keys", BuildKeys))];

    public override IReadOnlyList<BotMoves> CreateBotMoves() => [new RegionsBotMoves()];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new RegionsDevMenuContent()];

    public override IReadOnlyList<LevelDataValidatorBase> CreateLevelValidators() => [new RegionsValidator()];

    /// <summary>
    /// Visibility has two levels: the outer node follows the feature's switch, and the pill inside
    /// it is left to the indicator. Neither overrides the other.
    /// </summary>
    private static ResourceIndicator BuildKeys(UiNode root)
    {
        root.SizeDelta = new Vector2(124, HudLooks.PillHeight);
        UiNode whileOn = root.AddChild("While regions are on").Fill();
        // Sits on the root and not on the node that it switches, so hiding that node doesn't touch
        // the component that has to show it again.
        root.Add(new EnableWithRegionsFeature { VisualRoot = whileOn });
        (UiNode pill, Image icon, Label number) = whileOn.AddCounter("key");
        pill.Fill();
        pill.Add(new MovingPointsTarget { MovingPointType = MovingPointTypes.Key });
        // Starts hidden, and the indicator below has it as its VisualRoot.
        pill.SetActive(false);
        return root.Add(new ResourceIndicator
        {
            VisualRoot = pill,
            SessionResourceType = SessionResourceTypes.Keys,
            Image = icon,
            CountLabel = number,
            HidesEmpty = true,
        });
    }
}
