/*
 * Builds the object tree for the scene's single camera and the views that steer it. Create makes
 * the camera first, then hands it to a CameraViewBlend along with a board view, a final view and a
 * map view. Each view pairs a CameraRig, which names the objects to follow and look at, with the
 * game states it serves. No state is listed for two views, so keep the lists disjoint when adding
 * one.
 */
using System.Numerics;
using Oskavel.Engine.Audio;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Levels.LevelMap;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>
/// The camera of the game scene with the views that it takes: over the board while that is played, around it when a level has
/// ended, and over the level map.
/// </summary>
public static class GameCameras
{
    public static SceneObject Create()
    {
        var root = new SceneObject("Cameras");
        Camera camera = root.AddChild("Camera").Add<Camera>(camera => (camera.Far, camera.Haze) = (400, 0.4f));
        camera.Object.Add<AudioListener>();
        root.Add<CameraController>();
        root.Add<LandInView>();
        root.Add<CameraViewBlend>(blend =>
        {
            blend.Camera = camera;
            blend.Views = [AddBoardView(root, camera), AddFinalView(root), AddMapView(root)];
        });
        SceneObject background = root.AddChild("Background");
        // These states are those of the board and final views together; MainMenu, which has the
        // map view, is left out.
        background.Add(new GameBackground
        {
            VisualRoot = background.AddChild("Visual"),
            ShowOnStates = [GameStates.LevelStart, GameStates.Game, GameStates.LevelEnd, GameStates.LevelResults, GameStates.Spectator, GameStates.Editor],
        });
        root.Add<ChangeCameraPreset>(preset => preset.Camera = camera);
        return root;
    }

    private static CameraView AddBoardView(SceneObject root, Camera camera)
    {
        GameStates[] states = [GameStates.LevelStart, GameStates.Game, GameStates.Spectator, GameStates.Editor];
        SceneObject focus = root.AddChild("Game focus");
        focus.Add<MoveToGameFocusPosition>(point =>
        {
            // LevelStart is missing here though the view serves it: in that state the damping is
            // 0, so the focus is at its target at once instead of gliding across the board.
            point.GameStates = [GameStates.Game, GameStates.Spectator, GameStates.Editor];
            point.PositionDamping = GameCamera.GlideTime;
            // Replaces PositionDamping when the target last changed while the input was pressed.
            point.DragDamping = 0.06f;
            point.TurnDamping = 0.12f;
        });

        CameraView view = AddView(root, "Board view", focus, focus, states);
        (view.FieldOfView, view.BlendDuration) = (26, 1.5f);
        view.Object.Add(new GameCamera { Camera = camera, Rig = view.Require<CameraRig>(), View = view });
        return view;
    }

    private static CameraView AddFinalView(SceneObject root)
    {
        GameStates[] states = [GameStates.LevelEnd, GameStates.LevelResults];
        SceneObject centre = root.AddChild("Middle of the board");
        centre.Add<FinalCameraCentrPosition>(point => point.YPos = 0.5f);
        SceneObject circle = root.AddChild("Circle around the board");
        CameraView view = AddView(root, "Final view", circle, centre, states);
        (view.FieldOfView, view.BlendDuration) = (36, 2.5f);
        LandFraming framing = view.Object.Add(new LandFraming { View = view });
        // Sharing the view's states makes the point circle just while this view is wanted;
        // otherwise it rests at a corner of the board's bounds. At 0.2 radians a second a round
        // takes about 31 seconds. With a half diagonal of 4, the radius is at least (4 + 1) * 2.2
        // = 11, and more if the framing needs it.
        circle.Add(new GameFinalRadiusPoint { Framing = framing, ActiveGameStates = states, Speed = 0.2f, RadiusMultiply = 2.2f });
        return view;
    }

    private static CameraView AddMapView(SceneObject root)
    {
        SceneObject point = root.AddChild("Map point");
        point.Add<MenuMapPoint>();
        CameraView view = AddView(root, "Map view", point, looksAt: null, [GameStates.MainMenu]);
        // The player's level lies in the middle of what the tabs at the lower edge leave free.
        (view.IsOrthographic, view.LensShift) = (true, new Vector2(0, 0.08f));
        view.Object.Add(new MapCameraController { Point = point, Rig = view.Require<CameraRig>(), View = view });
        return view;
    }

    /// <summary>
    /// Rig and view share one object, which lets callers reach the rig through the view's Require.
    /// </summary>
    private static CameraView AddView(
        SceneObject root, string name, SceneObject follows, SceneObject? looksAt, IReadOnlyList<GameStates> states)
    {
        SceneObject holder = root.AddChild(name);
        holder.Add<CameraRig>(rig => (rig.Follows, rig.LooksAt) = (follows, looksAt));
        return holder.Add<CameraView>(view => view.GameStates = states);
    }
}
