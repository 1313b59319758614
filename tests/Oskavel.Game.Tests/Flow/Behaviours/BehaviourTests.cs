/*
 * Tests the small scene behaviours that switch, rotate, push, animate or destroy objects, and the
 * lookup of materials by name. A test adds components to objects from New, triggers them by
 * enabling an object again, playing time or changing the game state, and then reads the resulting
 * scene values. Many components keep their default settings, so some expected times and the
 * parameter name KeyName come from those defaults.
 */
using System.Numerics;
using Oskavel.Engine.Animation;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Physics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Behaviours;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Flow.Behaviours;

public sealed class BehaviourTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void One_of_two_alternates_and_without_weights_nothing_changes()
    {
        SceneObject holder = New(), one = New(), other = New();
        // With two objects and the previous one barred, only the other is left to choose, so the
        // random pick becomes a strict alternation.
        OneOfThemEnabler enabler = holder.Add(new OneOfThemEnabler { ObjectParams = [new(one), new(other)], DoNotUsePrevious = true });
        for (int i = 0; i < 6; i++)
        {
            bool wasOne = one.IsActive;
            EnableAgain(holder);
            (one.IsActive, other.IsActive).ShouldBe((!wasOne, wasOne));
        }

        bool before = one.IsActive;
        // Weights of 0 leave nothing to draw from. The component must log the error, which names
        // the object Thing, and keep the current choice.
        enabler.ObjectParams = [new(one, 0), new(other, 0)];
        EnableAgain(holder);
        _game.ExpectErrors("OneOfThemEnabler on Thing ERROR. Weights sum is 0!!");
        one.IsActive.ShouldBe(before);
    }

    [Fact]
    public void Roots_take_turns_and_begin_again_with_the_first()
    {
        SceneObject holder = New();
        List<SceneObject> roots = [New(), New(), New()];
        holder.Add(new SwitchEnableRoots { Roots = roots });
        // A wait of 3.05 seconds just passes one switch at the default interval. The extra adds up
        // to only 0.2 seconds over four rounds, too little to cause a second switch.
        foreach (int next in new[] { 1, 2, 0, 1 })
        {
            _game.Play(3.05f);
            roots.Single(root => root.IsActive).ShouldBe(roots[next]);
        }

        // The second root is active at this point, so seeing the first one again shows that
        // enabling resets the turn.
        EnableAgain(holder);
        roots.Single(root => root.IsActive).ShouldBe(roots[0]);
    }

    [Fact]
    public void Empty_lists_do_nothing()
    {
        SceneObject holder = New();
        BlendShapeRenderer face = holder.Add(new BlendShapeRenderer(new Mesh()));
        holder.Add<SwitchEnableRoots>();
        holder.Add<OneOfThemEnabler>();
        holder.Add<RandomPredefinedRotationOnEnable>();
        holder.Add(new BlendShapeSpeech { Renderer = face });
        holder.Add(new BlendShapeSpeech { Renderer = face, SpeechTracks = [new SpeechTrack { Speed = 400 }] });

        _game.Play(7);

        _game.TakeExceptions().ShouldBeEmpty();
    }

    [Fact]
    public void A_face_cross_fades_its_shapes_and_leaves_the_shared_mesh_alone()
    {
        var mesh = new Mesh { Positions = [Vector3.Zero], BlendShapes = [new("A", [Vector3.UnitX]), new("O", [Vector3.UnitY]), new("Smile", [Vector3.UnitZ])] };
        BlendShapeRenderer face = New().Add(new BlendShapeRenderer(mesh));
        face.Object.Add(new BlendShapeSpeech
        {
            Renderer = face,
            SpeechTracks =
            [
                new SpeechTrack { BlendShapes = ["A", "O"], ConstantBlendShapes = ["Smile", "Unknown"], Duration = 2, Speed = 100 },
                new SpeechTrack { BlendShapes = ["Unknown"], Duration = 9, Speed = 100 },
            ],
        });

        // At speed 100 a weight moves 25 per step of 0.25 seconds. After five steps A has risen to
        // 100 and fallen back to 75, O has reached 25 and Smile is full, which gives (0.75, 0.25,
        // 1).
        _game.Step(5, 0.25f);
        face.Shape.Positions[0].ShouldBe(new Vector3(0.75f, 0.25f, 1));
        _game.Step(6, 0.25f);
        // The second track does not name Smile, so after the change its weight falls from 100; two
        // steps of 25 leave 50.
        face.GetWeight("Smile").ShouldBe(50);
        mesh.Positions[0].ShouldBe(Vector3.Zero);
    }

    /// <summary>
    /// The first tap alone would end at 1.0 seconds; the second, at 0.8, extends the boost to 1.8.
    /// From 1.3 to 1.7 the sails turn 40 * 0.4 = 16 degrees, and from 1.9 on they stand still.
    /// </summary>
    [Fact]
    public void A_second_tap_keeps_a_windmill_fast_for_longer()
    {
        MeshRenderer sails = New().Add(new MeshRenderer());
        var mill = sails.Object.Add(new WindMillInteractiveRotation { SpeedBust = 40, BustTime = 1, SmoothTime = 0 });
        mill.Interact();
        _game.Play(0.8f);
        mill.Interact();
        _game.Play(0.5f);
        DegreesIn(0.4f).ShouldBe(16, 1);
        _game.Play(0.2f);
        DegreesIn(1).ShouldBe(0);

        float DegreesIn(float seconds)
        {
            float before = sails.Values[0].Value.X;
            _game.Play(seconds);
            return (sails.Values[0].Value.X - before) * Rotations.RadiansToDegrees;
        }
    }

    [Fact]
    public void A_pushed_body_flies_and_spins_and_can_be_put_back()
    {
        // The low floor keeps the body from landing during the half second of flight.
        Body body = New().Add(new Body { Floor = -100 });
        // The restorer is added before the push, while the body is still at rest. The body is
        // listed twice to show that a duplicate does no harm.
        RigidbodyPositionsRestore restore = New().Add(new RigidbodyPositionsRestore { Rigidbodies = [body, body] });
        body.Object.Add(new RigidPushOnEnable { PushForce = 3, TorqForce = 2 });
        body.Velocity.Length().ShouldBe(3, 0.001f);

        _game.Play(0.5f);
        (2 * MathF.Acos(body.Object.Rotation.W)).ShouldBe(1, 0.05f);
        restore.RestoreRigidbodies();
        (body.Object.Position, body.Object.Rotation).ShouldBe((Vector3.Zero, Quaternion.Identity));
    }

    [Fact]
    public void Random_looks_stay_in_their_ranges_and_a_timer_destroys()
    {
        SceneObject thing = New();
        Animator animator = thing.Add(new Animator(new AnimationGraph().State("Idle")));
        thing.Add<RandomIntToAnimatorOnEnable>();
        thing.Add(new RandomRotationOnEnable { FromEuler = new Vector3(0, 10, 0), ToEuler = new Vector3(0, 20, 0) });
        thing.Add(new DisplaceOnEnable { Min = Vector3.One, Max = new Vector3(2) });
        thing.Add<DestroyByTimer>();
        HashSet<int> drawn = [];
        for (int i = 0; i < 30; i++)
        {
            EnableAgain(thing);
            drawn.Add(animator.GetInt("KeyName"));
            thing.Euler.Y.ShouldBeInRange(9.9f, 20.1f);
            // The range also shows that displacements do not pile up: at 1 or more each time,
            // three of them would already pass 2.
            thing.Position.Z.ShouldBeInRange(1, 2);
        }

        drawn.ShouldBe([0, 1], ignoreOrder: true);
        // Enabling again plays no time, so the default timer has run for only 2.9 seconds here and
        // for 3.1 at the last check.
        _game.Play(2.9f);
        thing.IsDestroyed.ShouldBeFalse();
        _game.Play(0.2f);
        thing.IsDestroyed.ShouldBeTrue();
    }

    [Fact]
    public void Objects_follow_the_state_of_the_game_and_the_turn_of_the_camera()
    {
        World world = _game.StartFirstLevel();
        SceneObject atEnd = New(), inMenu = New(), thing = New();
        atEnd.Add(new EnableOnGameState { GameStates = [GameStates.LevelEnd] });
        thing.Add(new MainMenuBackground { VisualRoot = inMenu });
        Animator animator = thing.Add(new Animator(new AnimationGraph().State("Idle")));
        thing.Add<GameStatesToAnimator>();
        thing.Add(new RotateWithCamera { RotationRoot = thing });
        var camera = new Camera();
        // Two settings share one state, and the later one must win, so the background ends up
        // white.
        thing.Add(new CameraSettingsOnGameState { Camera = camera, Settings = [new(GameStates.LevelEnd, Color.Clear), new(GameStates.LevelEnd, Color.White)] });
        world.Require<CameraController>().SetCameraRotation(40);
        _game.Play(1);
        (atEnd.IsActive, inMenu.IsActive, animator.GetInt("KeyName")).ShouldBe((false, false, 4));
        // DeltaAngle takes the short way round, so angles on either side of a full turn still
        // compare as close.
        Rotations.DeltaAngle(thing.Euler.Y, world.Require<CameraController>().GetCamera()!.Object.Euler.Y).ShouldBe(0, 1);

        // No frame is played after the change, so the objects must react to the new state at once.
        world.Require<GameManager>().SetGameState(GameStates.LevelEnd);
        (atEnd.IsActive, animator.GetInt("KeyName"), camera.Background).ShouldBe((true, 5, Color.White));
        world.Require<GameManager>().SetGameState(GameStates.MainMenu);
        (atEnd.IsActive, inMenu.IsActive).ShouldBe((false, true));
    }

    /// <summary>
    /// The drag of 300 pixels at this speed would turn further than the limit, so 80 degrees is the
    /// clamp and not the measured distance. Forward.Y is the sine of the pitch, hence the arcsine.
    /// </summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 80)]
    public void A_long_drag_looks_up_as_far_as_allowed(bool isEnabled, float degrees)
    {
        _game.StartFirstLevel();
        SceneObject eye = New();
        eye.Add(new RotateByInput { EnableInput = isEnabled, LookSpeedMult = new Vector2(50) });
        _game.Step();

        _game.Press(new Vector2(400, 200));
        _game.Move(new Vector2(400, 350));
        _game.Move(new Vector2(400, 500));
        _game.Step();

        (MathF.Asin(eye.Forward.Y) * Rotations.RadiansToDegrees).ShouldBe(degrees, 0.1f);
    }

    /// <summary>
    /// Contains works from the setting's side: "Trees" contains "Tree", so that name is found, but
    /// it does not contain "Treeline". "Roc" fails because "Rock" has to match in full.
    /// </summary>
    [Theory]
    [InlineData("Tree", true)]
    [InlineData("Trees", true)]
    [InlineData("Treeline", false)]
    [InlineData("Roc", false)]
    [InlineData("", false)]
    public void A_material_is_found_by_its_name_or_a_part_of_it(string name, bool isFound)
    {
        var config = new MaterialsConfig
        {
            MatSettings = [new(MaterialsConfig.CheckTypes.Equals, "Rock", Surfaces.Solid), new(MaterialsConfig.CheckTypes.Contains, "Trees", Surfaces.Solid)],
        };

        (config.GetMaterial(name) != null).ShouldBe(isFound);
    }

    /// <summary>
    /// Runs the enabling code of the components again without any game time passing.
    /// </summary>
    private static void EnableAgain(SceneObject thing)
    {
        thing.SetActive(false);
        thing.SetActive(true);
    }

    private SceneObject New() => _game.Runtime.World.Scene.Add("Thing");
}
