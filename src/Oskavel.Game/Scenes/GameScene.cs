using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Borders;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Tools;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.DevTools.Tools.LevelEditor;
using Oskavel.Game.DevTools.Tools.TileBuilding;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.Features;
using Oskavel.Game.Features.Ambience;
using Oskavel.Game.Features.BoardEffects;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Features.Chameleons;
using Oskavel.Game.Features.ClosedAreas;
using Oskavel.Game.Features.Construction;
using Oskavel.Game.Features.CoverWaves;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.MysticHexes;
using Oskavel.Game.Features.NavMeshQuests;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Quests;
using Oskavel.Game.Features.Regions;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.SpecialTiles.BonusTiles;
using Oskavel.Game.Features.SpecialTiles.HexUpgrades;
using Oskavel.Game.Features.SpecialTiles.Pickups;
using Oskavel.Game.Features.SpecialTiles.PointsOfInterest;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Features.Supplies;
using Oskavel.Game.Features.Talents;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Features.Walking;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Migrations;
using Oskavel.Game.Flow.Notifications;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Flow.Updates;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Levels.Layouts;
using Oskavel.Game.Levels.LevelMap;
using Oskavel.Game.Monetization;
using Oskavel.Game.Monetization.Coupon;
using Oskavel.Game.Monetization.HudOffers;
using Oskavel.Game.Monetization.Shop.Ui;
using Oskavel.Game.Monetization.SpecialOffers;
using Oskavel.Game.Monetization.Store;
using Oskavel.Game.PublisherSdk.CrossPromotion;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Rewards.Collections;
using Oskavel.Game.Rewards.ComboMatching;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Rewards.Matching;
using Oskavel.Game.Rewards.Owed;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Settings;

namespace Oskavel.Game.Scenes;

/// <summary>The scene in which the game is played: its managers, which wake and start in this order.</summary>
public static class GameScene
{
    public const string Name = SceneNames.Game;

    /// <summary>Each lists its own parts. Their managers wake in this order, after those of the levels and before the interface.</summary>
    public static readonly IReadOnlyList<Feature> Features =
    [
        new DevMenuFeature(), // First, so that its pages come first in the menu.
        new FirstLessonsFeature(), // When several lessons are due, the one listed first starts.
        new DecorationFeature(),
        new EndlessFeature(),
        new ChameleonFeature(), // Before the features that read the covers of a pending tile.
        new RarityFeature(),
        new UniqueTilesFeature(),
        new SuperTilesFeature(),
        new BoardEffectsFeature(),
        new ConstructionFeature(),
        new ProductionFeature(),
        new QuestsFeature(),
        new ClosedAreasFeature(),
        new CoverWavesFeature(),
        new PickupsFeature(),
        new PointsOfInterestFeature(),
        new HexUpgradesFeature(),
        new CreaturesFeature(),
        new AmbienceFeature(),
        new WalkingFeature(),
        new RegionsFeature(),
        new NavMeshQuestsFeature(),
        new MysticFeature(),
        new SuppliesFeature(),
        new GoalsFeature(), // After the mystic tiles, which a goal may count.
        new SkillsFeature(),
        new BoostersFeature(),
        new BonusTilesFeature(),
        new BonusesFeature(), // After the boosters, which are cleared for a new level before its bonuses are applied.
        new TalentsFeature(),
        new ChestsFeature(),
        new CollectionsFeature(), // Before the gallery, which counts the collections.
        new GalleryFeature(),
        new MatchingRewardFeature(),
        new ComboMatchingFeature(),
        new HudOffersFeature(),
        new StoreFeature(), // Before the shop, which starts the store.
        new MonetizationFeature(),
        new CrossPromoFeature(),
        new ShopUiFeature(),
        new SpecialOffersFeature(),
        new GoldenCouponFeature(),
        new AutoPlayFeature(CreateBotMoves),
        new UpdatesFeature(),
        new MigrationsFeature(), // After the features whose progress it converts, and after the news.
        new AuthoringFeature(),
        new TileBuilderFeature(),
        new LevelEditorFeature(),
    ];

    public static readonly IReadOnlyCollection<Func<SceneObject>> Contents =
    [
        GameCameras.Create,
        Sun,

        // Services that every feature calls
        ManagerObject.Of<LocalizationManager>,
        ManagerObject.Of<AnalyticsManager>,
        ManagerObject.Of<AnalyticsLocalHandler>,
        ManagerObject.Of<Pool>,
        ManagerObject.Of<VibrationsManager>,
        ManagerObject.Of<LocalNotificationManager>,
        ManagerObject.Of<PlayBackgroundSound>,

        // The board
        () => ManagerObject.Of(new CoversManager { ArtOf = BiomeArt.Of }),
        ManagerObject.Of<GridBehaviour>,
        ManagerObject.Of<BordersGridBehaviour>,
        ManagerObject.Of<SlotLight>,
        HexRenderRoom.Create,

        // The next tiles
        ManagerObject.Of<TileGenerator>,
        ManagerObject.Of<TilesHand>,
        TilesHandRoom.Create,

        // Levels and their course
        ManagerObject.Of<InputManager>,
        ManagerObject.Of<GameManager>,
        ManagerObject.Of<ScoreManager>,
        ManagerObject.Of<SaveManager>,
        ManagerObject.Of<UnlocksManager>,
        ManagerObject.Of<LevelsManager>,
        MainMenu,

        // What features add
        .. Features.SelectMany(feature => feature.Managers),

        // After the features: it leaves out the Predefined levels unless decoration has been switched on
        LevelMapTemplate.Create,

        // The interface
        () => GameInterface.Create(UISets.Classic(Features), UISets.Contemporary(Features)),
        ManagerObject.Of<VisualManager>,
        ManagerObject.Of<MemoryReleaser>,
        ManagerObject.Of<TooltipManager>,
        ManagerObject.Of<DamagedStoreNotice>,
        ManagerObject.Of<OwedRewards>,
        () => TutorialLayer.Create(Features.SelectMany(feature => feature.TutorialSteps)),

        // Last, so that its pages find every manager started
        () => ManagerObject.Of(new DevToolsLoader(Features.SelectMany(feature => feature.CreateDevPages()))),
        () => ManagerObject.Of(new ValidatorLoader(Features)),
    ];

    /// <summary>Makes what all features teach the bot, for one bot.</summary>
    public static IEnumerable<BotMoves> CreateBotMoves() => Features.SelectMany(feature => feature.CreateBotMoves());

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
