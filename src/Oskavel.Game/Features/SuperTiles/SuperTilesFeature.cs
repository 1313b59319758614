/*
 * Plugs super tiles into the game: each override returns what the feature contributes, from
 * managers and popups to bot moves and validations, or the goals that it rules out.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.SuperTiles.Selection;
using Oskavel.Game.Features.SuperTiles.Views;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Unlocks;

namespace Oskavel.Game.Features.SuperTiles;

/// <summary>Large buildings made of several tiles.</summary>
public sealed class SuperTilesFeature : Feature
{
    /// <summary>
    /// These are factories, so no manager exists until one of them is called.
    /// </summary>
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<SuperTilesManager>, ManagerObject.Of<SuperTileViewsManager>];

    public override IReadOnlyList<ITemplate<BaseUnlockStateUI>> UnlockCards => [new UITemplate<SuperTileUnlockStateUI>()];

    public override IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) => [new UITemplate<SuperTileSelectionPopup>()];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new SuperTilesDevMenuContent()];

    public override IReadOnlyList<BotMoves> CreateBotMoves() => [new SuperTilesBotMoves()];

    public override IReadOnlyList<ValidationBase> CreateValidations() => [new SuperTilesValidation(), new BuildingGroundValidation()];

    /// <summary>
    /// With the flag at 0, goals to finish super tiles are reported as unsupported, as they could
    /// not be met. With another value the list is empty.
    /// </summary>
    public override IReadOnlyList<GoalType> GetUnsupportedGoalTypes() =>
        QuendleExt.GetQuendleGameConfig().game_feature_supertiles_enabled == 0 ? [GoalType.FinishSuperTiles] : [];
}
