using Oskavel.Engine.Scenes;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.DevTools.Tools.Validation.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Unlocks;

namespace Oskavel.Game.Features;

/// <summary>
/// Lists what one feature adds to the game. It lies in the feature's folder and has one line in <c>GameScene.Features</c>, from
/// where the scene and every skin collect its parts. It overrides only the kinds of parts that it has, and keeps no state: all
/// games of a process share it. See docs/adding-a-feature.md.
/// </summary>
public abstract class Feature
{
    /// <summary>Its objects in the game scene. They wake and start in this order.</summary>
    public virtual IReadOnlyList<Func<SceneObject>> Managers => [];

    /// <summary>Its popups in a skin. Forms of one popup for different skins share <c>GetViewType</c>.</summary>
    public virtual IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) => [];

    /// <summary>What it shows over the board during a level, in a skin.</summary>
    public virtual IReadOnlyList<HudPiece> HudPieces(UISetTypes skin) => [];

    /// <summary>
    /// Its lessons that are always in the scene. Those that come and go with a manager's switch are added by that manager, through
    /// <see cref="TutorialController.AddSteps"/>.
    /// </summary>
    public virtual IReadOnlyList<ITemplate<TutorialStep>> TutorialSteps => [];

    /// <summary>Its cards for the result screen, each of which presents one kind of thing that a level can open.</summary>
    public virtual IReadOnlyList<ITemplate<BaseUnlockStateUI>> UnlockCards => [];

    /// <summary>Its windows of the main menu in a skin.</summary>
    public virtual IReadOnlyList<WindowPrefabConfig> Windows(UISetTypes skin) => [];

    /// <summary>Makes its pages of the developer menu. It is called only in developer mode.</summary>
    public virtual IReadOnlyList<DevMenuContent> CreateDevPages() => [];

    /// <summary>Makes what the bot needs to play it: its moves and the answers to its popups. It is called once for each bot.</summary>
    public virtual IReadOnlyList<BotMoves> CreateBotMoves() => [];

    /// <summary>Makes its checks of the content, for one run of the <see cref="Validator"/>.</summary>
    public virtual IReadOnlyList<ValidationBase> CreateValidations() => [];

    /// <summary>Makes its checks of each single level, for one run of the <see cref="Validator"/>.</summary>
    public virtual IReadOnlyList<LevelDataValidatorBase> CreateLevelValidators() => [];

    /// <summary>Its kinds of goals that can't be reached under the current settings. Levels that have one are reported.</summary>
    public virtual IReadOnlyList<GoalType> GetUnsupportedGoalTypes() => [];
}
