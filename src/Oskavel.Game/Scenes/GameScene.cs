using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Features.NavMeshQuests;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Regions;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.Skills.Boosters;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Levels.LevelMap;
using Oskavel.Game.Monetization;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Targets;
using Oskavel.Game.Ui.Screens.Settings;

namespace Oskavel.Game.Scenes;

/// <summary>The scene in which the game is played: its managers, which wake and start in this order.</summary>
public static class GameScene
{
    public const string Name = "GameScene";

    public static readonly IReadOnlyCollection<Func<SceneObject>> Contents =
    [
        GameCameras.Create,
        Sun,

        // Services that every feature calls
        Manager<LocalizationManager>,
        Manager<AnalyticsManager>,
        Manager<AnalyticsLocalHandler>,
        Manager<Pool>,
        Manager<VibrationsManager>,
        Manager<PlayBackgroundSound>,

        // The board
        Manager<CoversManager>,
        Manager<GridBehaviour>,
        Manager<BordersGridBehaviour>,
        Manager<SlotLight>,
        HexRenderRoom.Create,

        // The next tiles
        Manager<TileGenerator>,
        Manager<TilesHand>,
        TilesHandRoom.Create,

        // Levels and their course
        Manager<InputManager>,
        Manager<GameManager>,
        Manager<ScoreManager>,
        Manager<SaveManager>,
        Manager<UnlocksManager>,
        Manager<LevelsManager>,
        Manager<GoalsManager>,
        Manager<LevelDecorationManager>,
        Manager<LocationsManager>,
        MainMenu,
        LevelMapTemplate.Create,

        // What features add to the board and to the player
        Manager<SuperTilesManager>,
        Manager<ProductionSimpleManager>,
        Manager<RewardDrawer>,
        Manager<RegionsManager>,
        Manager<MysticManager>,
        Manager<UniqueTilesManager>,
        Manager<BonusTilesManager>,
        Manager<SkillsManager>,
        Manager<BoosterManager>,
        Manager<BonusManager>,
        Manager<PerkManager>,
        Manager<ChestManager>,
        Manager<ShopManager>,
        Manager<MonetizationManager>,
        Manager<StoreManager>,

        // The interface
        GameInterface.Create,
        Manager<VisualManager>,
        Manager<TargetsUI>,
        Manager<TutorialController>,
    ];

    private static SceneObject Manager<T>()
        where T : Component, new()
    {
        var holder = new SceneObject(typeof(T).Name);
        holder.Add<T>();
        return holder;
    }

    private static SceneObject MainMenu()
    {
        var holder = new SceneObject("Main menu");
        Light light = holder.AddChild("Sun").Add<Light>(light => light.Enabled = false);
        holder.Add<MainMenuManager>(manager => manager.Light = light);
        return holder;
    }

    private static SceneObject Sun()
    {
        var holder = new SceneObject("Sun") { LocalEuler = new Vector3(40, 130, 0) };
        holder.Add<Light>();
        return holder;
    }
}
