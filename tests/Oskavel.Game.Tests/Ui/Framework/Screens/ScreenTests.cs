/*
 * Checks when a screen shows its content as the game changes state, with and without a fading
 * background. The constructor starts a level, sets a state in which the test screens are hidden
 * and makes a canvas for them. The tests then change the state, play some time and read
 * IsContentSeen.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Screens;
using R3;

namespace Oskavel.Game.Tests.Ui.Framework.Screens;

public sealed class ScreenTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly GameManager _gameManager;
    private readonly SceneObject _canvas;

    public ScreenTests()
    {
        World world = _game.StartFirstLevel();
        _gameManager = world.Require<GameManager>();
        _gameManager.SetGameState(GameStates.Init);
        _canvas = UICanvas.Template("Screens").Create().Object;
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_screen_shows_in_its_states_and_stays_between_two_of_them()
    {
        Hall hall = new UITemplate<Hall>().Create(_canvas);
        List<bool> changes = [];
        // Subscribed before the first step, so that a needless hide event at the start would be
        // recorded too.
        hall.OnShowAsObservable().Subscribe(_ => changes.Add(true));
        hall.OnHideAsObservable().Subscribe(_ => changes.Add(false));
        _game.Step();
        hall.IsContentSeen.ShouldBeFalse();

        _gameManager.SetGameState(GameStates.Spectator);
        hall.IsContentSeen.ShouldBeTrue();
        // Hall lists both Spectator and Editor, so this change raises no event: the whole test
        // records one show and one hide.
        _gameManager.SetGameState(GameStates.Editor);
        _gameManager.SetGameState(GameStates.Init);
        hall.IsContentSeen.ShouldBeFalse();
        changes.ShouldBe([true, false]);
    }

    [Fact]
    public void A_background_comes_first_and_a_state_that_passes_shows_nothing()
    {
        FadingHall hall = new UITemplate<FadingHall>().Create(_canvas);
        _game.Step();
        _gameManager.SetGameState(GameStates.Spectator);
        _game.Play(0.4f);
        // The fade counts from this change: 0.4 s of 0.5 s gives an alpha of 0.8. Counted from
        // Spectator, 0.8 s would have passed and the content would be seen.
        _gameManager.SetGameState(GameStates.Editor);
        _game.Play(0.4f);
        hall.IsContentSeen.ShouldBeFalse();
        Background().Alpha.ShouldBe(0.8f, 0.05f);
        _game.Play(0.2f);
        hall.IsContentSeen.ShouldBeTrue();

        _gameManager.SetGameState(GameStates.Init);
        // Hiding goes the other way round: the content vanishes at once behind the full
        // background, which fades afterwards.
        hall.IsContentSeen.ShouldBeFalse();
        Background().Alpha.ShouldBe(1);
        _game.Play(0.4f);
        hall.Object.Child("ScreenFade")!.IsActive.ShouldBeFalse();

        _gameManager.SetGameState(GameStates.Spectator);
        // Only 0.2 s of the 0.5 s have passed, so the content is still waiting. Leaving the state
        // must cancel that wait, or it would appear during the next second.
        _game.Play(0.2f);
        _gameManager.SetGameState(GameStates.Init);
        _game.Play(1);
        hall.IsContentSeen.ShouldBeFalse();

        Group Background() => hall.Object.Child("ScreenFade")!.Get<Group>()!;
    }

    private class Hall : ScreenBase
    {
        private Label _content = null!;

        public Hall() => ShowOnGameStates = [GameStates.Spectator, GameStates.Editor];

        public bool IsContentSeen => _content.IsOn;

        protected override void Build(UiNode root) => _content = root.AddText("Welcome");
    }

    private sealed class FadingHall : Hall
    {
        /// <summary>
        /// Runs after Hall's constructor, so the list of states set there stays in force.
        /// </summary>
        public FadingHall() => (UseFade, FadeTime) = (true, 0.5f);
    }
}
