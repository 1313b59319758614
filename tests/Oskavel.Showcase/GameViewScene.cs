/*
 * Shows popups, HUD states and result screens of the whole game, each as a name and an action that
 * brings the view up. Build starts the publisher SDK if needed and hands over to LoadAsync, which
 * waits for the SDK, turns the tutorial off and loads the game's scene. When the first session
 * starts, it fills the purse and runs the action with the world and that session. Popup and Result
 * wrap the actions that share a pattern, and All lists the finished scenes.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.Regions;
using Oskavel.Game.Features.UniqueTiles.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Updates;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Monetization;
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Targets;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Hud;
using Oskavel.Game.Ui.Screens.Offers;
using R3;

namespace Oskavel.Showcase;

/// <summary>One popup or screen over the first level of the whole game, with long texts and large numbers.</summary>
public sealed class GameViewScene(string name, Action<World, Session> show) : IShowcaseScene
{
    private const string LongText = "Every house along the river and every tree of the old wood would be taken down, and nobody could ever build them up again.";

    /// <summary>
    /// Holds only names and delegates. Nothing inside the actions runs until a scene is built and
    /// its session has started, so the list can be read without a running game.
    /// </summary>
    public static IReadOnlyList<IShowcaseScene> All { get; } =
    [
        new GameViewScene("Hud", static (world, _) => world.Require<GameManager>().CreateHex(
            Vector3.Zero, world.Require<TilesHand>().GetCurrentTile()!, sextantRotation: 0, isMoving: false)),
        new GameViewScene("Hud at its fullest", static (_, session) =>
        {
            // Counters of five, four and three digits, nearly all eights and nines, show whether
            // wide numbers still fit.
            session.SetResource(SessionResourceTypes.Stars, 28_888);
            session.SetResource(SessionResourceTypes.Tiles, 9_999);
            session.SetResource(SessionResourceTypes.Keys, 888);
        }),
        new GameViewScene("Hud with few tiles", static (_, session) =>
        {
            session.SetResource(SessionResourceTypes.Stars, 3);
            session.SetResource(SessionResourceTypes.Tiles, 4);
        }),
        new GameViewScene("Hud without tiles", static (_, session) => session.SetResource(SessionResourceTypes.Tiles, 0)),
        new GameViewScene("Hud after a win", static (_, session) =>
        {
            // The win is written straight into the session, so no level has to be played to its
            // goal for this view.
            session.SetResource(SessionResourceTypes.Stars, 1_480);
            session.IsComplete.Value = true;
            session.SetState(Session.States.Continued);
        }),
        new GameViewScene("Hud of an endless land", static (world, session) =>
        {
            // The endless land takes over the rule and the biome of the level that has just
            // started, so it needs no setup of its own.
            world.Require<GameManager>().StartNewEndless(DifficultyTypes.Normal, session.GenerationRule, session.Biome.Value);
            world.Require<OnScreenTextDisplayManager>(includeInactive: true).Show("Choose a tile to take away", 0);
        }),
        new GameViewScene("Hud with the way to a reward", static (world, session) =>
        {
            // The bar is looked up among inactive objects too, and is switched on before the stars
            // change, so that it is there when they do. A missing "Next reward" child is simply
            // passed over.
            world.Require<BonusHorizontalBar>(includeInactive: true).Object.SetActive(true);
            world.Require<GameScreen>().Object.Child("Next reward")?.SetActive(false);
            session.ChangeResource(SessionResourceTypes.Stars, 5);
        }),
        new GameViewScene("Tooltips and pointers", static (world, _) =>
            world.Require<GameManager>().IsGameLoaded.Where(static isLoaded => isLoaded).Subscribe(_ => ShowTooltipsAndPointers(world))),
        Popup("What is new", static popups => popups.Open<WhatsNewPopup, WhatsNewPopupArgs>(
            new(AppInfo.Version, ConfigAssets.Get<UpdatesManagerConfig>().NewsLists[0].NewsLocalizationKeys))),
        Popup("Result", static popups => popups.OpenWithResult<ResultPopup, bool>()),
        Popup("Result of a lost level", static popups => popups.OpenWithDataAndResult<ResultFailPopup, ResultFailPopupArgs, bool>(new(1_180, 1_250))),
        Popup("Hint", static popups => popups.Open<HintPopup, HintPopupArgs>(new HintPopupArgs())),
        Popup("Pause", static popups => popups.Open<PausePopup>()),
        Popup("Settings", static popups => popups.Open<SettingsPopupBase>()),
        Popup("Credits", static popups => popups.Open<CreditsPopup>()),
        Popup("Confirm", static popups => popups.OpenWithDataAndResult<ConfirmPopup, ConfirmPopupArgs, bool>(new ConfirmPopupArgs
        {
            IsCancelable = true,
            GivesUpLand = true,
            TittleText = "Do you really want to start this level over?",
            MessageText = LongText,
            AdditionalMessageText = LongText,
            OkButtonText = "Start the level over",
            CancelButtonText = "Keep everything as it is",
            IconSprite = Engine.Ui.Sprites.Get("trash"),
        })),
        Popup("No tiles left", static popups => popups.OpenWithDataAndResult<LevelEndAdsPopup, LevelEndAdsPopupArgs, bool>(new LevelEndAdsPopupArgs
        {
            RewardTilesCount = 200, ShowRewardedButton = true, ShowBuyButton = true, BuyCost = 12_500, LevelsAdsReviveCount = 3, ContinuesCount = 1,
        })),
        Popup("Not enough coins", static popups =>
        {
            GameModel.SetIntParam(GameKeys.Monetization.SoftBagCharge, 2);
            popups.Open<NotEnoughSoftPopup>();
        }),
        Popup("More tiles", static popups => popups.OpenWithDataAndResult<TilesAddPopup, TilesAddPopupArgs, bool>(new TilesAddPopupArgs(20))),
        Popup("More keys", static popups => popups.OpenWithDataAndResult<KeysForAdsPopup, int, bool>(10)),
        Popup("More coins", static popups => popups.Open<AddSoftPopup>()),
        Popup("Open land for an advertisement", static popups => popups.OpenWithResult<RegionUnlockForAdsPopup, bool>()),
        Popup("Open land", static popups => popups.OpenWithDataAndResult<RegionUnlockConfirmPopup, int, bool>(120)),
        Popup("Level complete", static popups => popups.OpenWithDataAndResult<LevelCompletePopup, LevelCompletePopupArgs, bool>(
            new LevelCompletePopupArgs { SoftRewardCount = 1_250, IsAds = true })),
        Popup("New biome", static popups => popups.Open<BiomeUnlockPopup, BiomeUnlockPopupArgs>(
            new BiomeUnlockPopupArgs(BiomeTypes.WildWest, Runtime.Current.World.Require<ChestManager>()))),
        Result("lost", stars: 12, static session => session.SetFail(Session.LoseReason.Default)),
        Result("won", stars: 1_480, static session => session.IsComplete.Value = true),
        Result("won and paid", stars: 1_480, static session =>
        {
            // The same win as in the scene before, but with the reward marked as received. Both
            // happen before the result screen appears, because Result changes the game state last.
            session.IsComplete.Value = true;
            session.SetRewardReceived();
        }),
        new GameViewScene("Main menu", static (world, _) =>
        {
            // An endless session is reported as saved before the exit, so that the menu can take
            // it into account when it appears.
            world.Require<LocationsManager>().OnSessionSaved(new SessionInfo { LevelType = LevelTypes.Endless });
            world.Require<GameManager>().ExitToMainMenu("");
        }),
    ];

    public string Name => $"Game: {name}";

    public void Build(Runtime runtime)
    {
        Engine.Ui.Sprites.SetSource(CoverIcons.Find);
        // The flag is static and so can outlast a scene: when another game scene has already
        // started the SDK in this process, it isn't started again.
        if (!Quendle.isInitialized)
            QuendleApp.init();
        // Build can't await, so the loading may still go on after it has returned, and the scene
        // stays empty until then.
        TaskUtils.AvoidUnobserved(LoadAsync(runtime));
    }

    public override string ToString() => Name;

    /// <summary>Waits for the remote settings, which choose the skin that ships. No lesson lies over what is shown.</summary>
    private async Task LoadAsync(Runtime runtime)
    {
        await Wait.Until(static () => Quendle.isInitialized);
        // Has to stand between the wait and the load: the settings are there only after the first,
        // and the game should find the tutorial off from its beginning.
        QuendleExt.GetQuendleGameConfig().game_feature_tutorial_enabled = 0;
        // Define makes the contents known under this name, and Load then plays them by the same
        // name, so both need the same text.
        runtime.World.Define(Name, GameScene.Contents);
        runtime.World.Load(Name);
        World world = runtime.World;
        // Only the first session counts. The endless scene starts another one from within its
        // action, and without Take it could set itself off again.
        world.Require<GameManager>().OnSessionStartedAsObservable().Take(1).Subscribe(session =>
        {
            // Both currencies are switched on and filled before the action runs, so that a view
            // that reads them while it opens already shows seven and four digits.
            GameModel.SetGameResourceState(GameResourceTypes.Soft, true);
            GameModel.SetGameResourceState(GameResourceTypes.HardCurrency, true);
            GameModel.SetGameResourceParam(GameResourceTypes.Soft, 1_234_567);
            GameModel.SetGameResourceParam(GameResourceTypes.HardCurrency, 9_800);
            show(world, session);
        });
    }

    /// <summary>
    /// Needs a game that is loaded: First throws if the HUD shows no piece yet. The scene therefore
    /// calls this when IsGameLoaded turns true and not directly at the start of the session.
    /// </summary>
    private static void ShowTooltipsAndPointers(World world)
    {
        TooltipManager tooltips = world.Require<TooltipManager>();
        // Set before the first tooltip is shown, and long enough that none hides while somebody
        // looks at the scene.
        tooltips.Config.AutoHideDelay = 3600;
        tooltips.ShowWorldTooltip(HexCoord.Zero, Localization.LocalizeCode("tooltip_production", "<sprite name=star>"), Vector2.Zero);
        tooltips.ShowUITooltip(world.Require<HudLayout>().ShownPieces.First(), LongText);
        // A ring of radius 20 has 6 × 20 = 120 places. Those at index 3, 13 and so on up to 113
        // get a pick-up, which makes twelve, spread evenly around the board and far from its
        // middle.
        foreach (HexCoord far in HexCoord.SingleRing(HexCoord.Zero, 20).Where(static (_, i) => i % 10 == 3))
            world.Require<GridBehaviour>().SpawnTilePickUp(far.WorldPosition(), 1, bornGameTime: 0, exactLocation: true);

        TargetsUI targets = world.Require<TargetsUI>();
        UniqueEffectOnScreenIndicator effect = new UITemplate<UniqueEffectOnScreenIndicator>().Create(targets.VisualRoot);
        effect.Init(12);
        // The pointer is placed a single time, for a fixed point near the middle of the board.
        targets.ProcessPointer(effect, new Vector3(-2, 0, -2));
    }

    /// <summary>
    /// The manager is looked up when the scene is shown, not when the list is made, since there is
    /// no world yet at that time. Whatever the popup returns is dropped, so its buttons answer to
    /// nobody here.
    /// </summary>
    private static GameViewScene Popup(string name, Action<PopupManager> open) => new(name, (world, _) => open(world.Require<PopupManager>()));

    /// <summary>
    /// The stars and the ending come before the change of state, so that the result screen finds a
    /// finished session. The name "won" becomes "Result won" here and "Game: Result won" in the
    /// showcase.
    /// </summary>
    private static GameViewScene Result(string name, int stars, Action<Session> end) => new($"Result {name}", (world, session) =>
    {
        session.SetResource(SessionResourceTypes.Stars, stars);
        end(session);
        world.Require<GameManager>().SetGameState(GameStates.LevelResults);
    });
}
