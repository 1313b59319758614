/*
 * Checks how the camera zooms, turns, follows, circles and shakes in the loaded game scene. The
 * constructor switches off the GameManager's own running, so the tests set the game states by hand
 * and no level interferes. Touches go in as pointer presses and moves, frames are stepped by
 * TestGame, and the results are read from the camera's Zoom, the manager's rotation or the
 * position of Eye.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Flow.Shell;

public sealed class CameraTests : IDisposable
{
    /// <summary>
    /// Pixels in a centimetre at 96 pixels to the inch, about 37.8; the gestures below are given in
    /// centimetres.
    /// </summary>
    private const float Centimetre = 96 / 2.54f;
    private static readonly Vector2 Middle = new(640, 360);

    private readonly TestGame _game = new();
    private readonly CameraController _camera;
    private readonly GameManager _gameManager;
    private readonly GridBehaviour _board;

    public CameraTests()
    {
        World world = _game.LoadGameScene();
        _camera = world.Require<CameraController>();
        _gameManager = world.Require<GameManager>();
        _gameManager.Enabled = false; // So that no level begins.
        _gameManager.CameraFocusEnabled = false; // There is no land to follow.
        _board = world.Require<GridBehaviour>();
        // The state passes through LevelStart with a fixed direction before play begins. With the
        // zoom left alone, the view then rests at (0, 15, -15), which the circling test expects to
        // find again.
        _gameManager.SetGameState(GameStates.LevelStart);
        _gameManager.SetFocusDirection(Vector3.UnitZ);
        _game.Step(2);
        _gameManager.SetGameState(GameStates.Game);
    }

    private SceneObject Eye => _camera.GetCamera()!.Object;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_pinch_zooms_while_a_level_is_played_and_counts_once_when_it_is_large()
    {
        // Spreading the fingers at zoom 0 changes nothing, as there is nothing nearer. Closing
        // them adds 0.1 for each centimetre, so 5 to 4.2 gives 0.08.
        Pinch(4, 5);
        _camera.Zoom.Value.ShouldBe(0);
        Pinch(5, 4.2f);
        _camera.Zoom.Value.ShouldBe(0.08f, 0.001f);
        ZoomsCount().ShouldBe(0);

        // Five centimetres add 0.5 to the 0.08 and count as one zoom, though the pinch takes ten
        // steps. The next pinch would pass 1 and is cut there.
        Pinch(9, 4);
        ZoomsCount().ShouldBe(1);
        _camera.Zoom.Value.ShouldBe(0.58f, 0.001f);
        Pinch(9, 1);
        _camera.Zoom.Value.ShouldBe(1);
        _game.Play(2);
        _camera.GetGameCameraYPos()!.Value.ShouldBe(20, 0.01f);

        _gameManager.SetGameState(GameStates.LevelEnd);
        Pinch(1, 9);
        _camera.Zoom.Value.ShouldBe(1);
        // The second count comes from the pinch from 9 to 1; the one after the level's end neither
        // zooms nor counts.
        ZoomsCount().ShouldBe(2);

        static int ZoomsCount() => GameModel.GetIntParam("ZoomsCount", 0).Value;
    }

    [Fact]
    public void A_growing_board_can_be_seen_from_farther_away_but_the_view_stays()
    {
        _camera.SetZoom(1);
        _game.Play(2);
        float height = Eye.Position.Y;

        _board.BoundsEncapsulate(new Vector3(16, 0, 12));
        _game.Play(1);
        Eye.Position.Y.ShouldBe(height, 0.01f);
        // Zoom is a share of the way from near to far. When the board grows, far moves away, so
        // the same height becomes a smaller share than 1.
        _camera.Zoom.Value.ShouldBeInRange(0.1f, 0.9f);

        _camera.SetZoom(1);
        _game.Play(2);
        Eye.Position.Y.ShouldBeGreaterThan(height + 5);
    }

    [Fact]
    public void Where_far_is_no_farther_than_near_the_zoom_is_0()
    {
        // Without a curve, far lies no farther than near and the height can't be expressed as a
        // share between them. Growing the board has the zoom worked out again, and it must be 0.
        _camera.Config.ZoomBySizeCurve = new();
        _camera.SetZoom(1);
        _board.BoundsEncapsulate(new Vector3(1, 0, 1));
        _camera.Zoom.Value.ShouldBe(0);
    }

    [Fact]
    public void A_smooth_zoom_ends_at_its_target_unless_the_player_zooms()
    {
        _camera.SetZoomSmooth(0.7f, 0);
        _camera.Zoom.Value.ShouldBe(0.7f);
        // The target is cut to 1 before the zoom starts: halfway from 0.7 to 1 is 0.85, while an
        // uncut 1.5 would give 1.1.
        _camera.SetZoomSmooth(1.5f, 1);
        _game.Play(0.5f);
        _camera.Zoom.Value.ShouldBe(0.85f, 0.01f);
        _game.Play(0.6f);
        _camera.Zoom.Value.ShouldBe(1);

        _camera.SetZoomSmooth(0, 1);
        _game.Play(0.5f);
        // Halfway from 1 to 0 the zoom is 0.5. The player's 0.1 makes it 0.6 and ends the smooth
        // zoom, so another second changes nothing.
        _camera.ChangeZoom(0.1f);
        _game.Play(1);
        _camera.Zoom.Value.ShouldBe(0.6f, 0.02f);
    }

    [Fact]
    public void Two_fingers_that_rest_on_the_screen_do_not_turn_the_view()
    {
        // The second finger lies 3 cm to the side and moves 3 cm at right angles to that, so the
        // line between them turns by 45 degrees.
        TouchWithTwoFingers(turned: new Vector2(0, 3 * Centimetre));
        float turned = _gameManager.CameraRotation.Value;
        MathF.Abs(turned).ShouldBe(45, 0.1f);

        TouchWithTwoFingers(turned: Vector2.Zero);
        // Takes one degree off the rotation, so the result shows both that the resting fingers
        // added nothing and that the view can still be turned.
        _camera.RotateCamera(1);

        _gameManager.CameraRotation.Value.ShouldBe(turned - 1, 0.01f);
    }

    [Fact]
    public void The_view_glides_to_a_new_point_and_sticks_to_a_drag()
    {
        _gameManager.SetFocusPosition(new Vector3(4, 0, 0));
        _game.Play(0.2f);
        Eye.Position.X.ShouldBeInRange(0.2f, 2.5f);
        _game.Play(3);
        Eye.Position.X.ShouldBe(4, 0.01f);

        // While a finger is down the view follows almost at once: 0.2 seconds bring it from 4 to
        // 0, where the glide above covered only a part.
        _game.Press(Middle);
        _game.Step();
        _gameManager.SetFocusPosition(new Vector3(0, 0, 0));
        _game.Play(0.2f);
        Eye.Position.X.ShouldBe(0, 0.1f);
    }

    [Fact]
    public void After_a_level_the_camera_circles_the_board_without_a_jump_and_comes_back()
    {
        for (int x = -8; x <= 8; x += 4)
            _board.BoundsEncapsulate(new Vector3(x, 0, x / 2));
        _gameManager.SetGameState(GameStates.LevelEnd);
        Vector3 last = Eye.Position;
        float farthest = 0;
        FollowFor(8);
        farthest.ShouldBeLessThan(0.6f);
        Vector3.Dot(Eye.Forward, Vector3.Normalize(new Vector3(0, 0.5f, 0) - Eye.Position)).ShouldBe(1, 0.001f);
        Vector3 place = Eye.Position;
        FollowFor(1);
        Vector3.Distance(place, Eye.Position).ShouldBeGreaterThan(2);

        // The largest step is not reset, so the way back is measured together with the circling,
        // under a wider limit.
        _gameManager.SetGameState(GameStates.Game);
        FollowFor(2);
        farthest.ShouldBeLessThan(1.5f);
        Vector3.Distance(Eye.Position, new Vector3(0, 15, -15)).ShouldBeLessThan(0.01f);

        // Keeps the largest distance the camera covered in one frame. Both variables outlive the
        // call, so a jump at a change of state between two calls is caught too.
        void FollowFor(float seconds)
        {
            for (float time = 0; time < seconds; time += TestGame.Frame)
            {
                _game.Step();
                farthest = MathF.Max(farthest, Vector3.Distance(last, Eye.Position));
                last = Eye.Position;
            }
        }
    }

    [Fact]
    public void A_quiet_frame_takes_no_memory()
    {
        // Lets the view settle first, so that only quiet frames are measured.
        _game.Play(3);
        _game.MemoryTaken(frames: 100).ShouldBe(0);
    }

    [Fact]
    public void A_shake_ends_by_itself_and_with_the_level()
    {
        CameraRig rig = Eye.Parent!.GetAllInChildren<GameCamera>()[0].Rig;
        _camera.Shake(new CamShakeSettings(Duration: 1));
        _game.Play(0.5f);
        rig.ShakeAmplitude.ShouldBe(2);
        // The second shake starts its own second at 0.5, so at 1.2 the rig still shakes and at 1.7
        // it rests. The amplitude stays at 2, as shakes don't add up.
        _camera.Shake(new CamShakeSettings(Duration: 1));
        _game.Play(0.7f);
        rig.ShakeAmplitude.ShouldBe(2);
        _game.Play(0.5f);
        rig.ShakeAmplitude.ShouldBe(0);

        _camera.Shake(new CamShakeSettings());
        _gameManager.SetGameState(GameStates.MainMenu);
        rig.ShakeAmplitude.ShouldBe(0);
    }

    [Theory]
    [InlineData(0, 5, 0)]
    [InlineData(1, 7, 1)]
    public void Each_level_gets_a_background(int mode, int progress, int preset)
    {
        // Both values have to be set before LevelStart, when the preset is chosen.
        QuendleExt.GetQuendleGameConfig().visual_feature_background_mode = mode;
        GameModel.SetIntParam(GameKeys.Progress, progress);

        _gameManager.SetGameState(GameStates.LevelStart);

        GameModel.GetIntParam("CameraPreset", -1).Value.ShouldBe(preset);
        _camera.GetCamera()!.Background.ShouldBe(ConfigAssets.Get<CameraPresetsConfig>().Presets[preset].BgColor);
    }

    /// <summary>The second finger lies 3 cm to the right of the first, and then moves by so much.</summary>
    private void TouchWithTwoFingers(Vector2 turned)
    {
        Vector2 second = Middle + new Vector2(3 * Centimetre, 0);
        _game.Press(Middle);
        _game.Press(second, pointer: 2);
        // A resting finger sends no move at all, only a press and a release in the same place.
        if (turned != Vector2.Zero)
            _game.Move(second + turned, pointer: 2);
        _game.Release(second + turned, pointer: 2);
        _game.Release(Middle);
        _game.Step();
    }

    /// <summary>Moves two fingers from one distance to another, in steps that no limit cuts.</summary>
    private void Pinch(float from, float to)
    {
        _game.Press(Middle);
        _game.Press(Middle + new Vector2(from * Centimetre, 0), pointer: 2);
        _game.Step();
        // Counting from 1 to 10 makes the last move end exactly at the wanted distance; from 9 to
        // 4 each step is half a centimetre.
        for (int i = 1; i <= 10; i++)
        {
            _game.Move(Middle + new Vector2(float.Lerp(from, to, i / 10f) * Centimetre, 0), pointer: 2);
            _game.Step();
        }

        // The finger is let go at another place than its last move; the zooms expected above come
        // from the moves alone.
        _game.Release(Middle, pointer: 2);
        _game.Release(Middle);
        _game.Step();
    }
}
