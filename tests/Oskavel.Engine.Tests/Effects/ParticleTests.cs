/*
 * Runs particle effects in a small test game and checks births, lifetimes, bursts, emission
 * shapes, motion, repeatability and memory use. Most tests build their system through Make, let
 * time pass with Play (seconds) or Step (frames), and then look at Count or at the particles that
 * Seen copies out. Settings are also changed between two stretches of play, so the later figures
 * depend on the earlier ones and the order of the statements matters. The test of equal seeds
 * builds its own games instead, because it needs two separate runs to compare.
 */
using System.Numerics;
using Oskavel.Engine.Effects;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Tests.Effects;

public sealed class ParticleTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Speed is 0 unless a test sets it, so particles stay where they are born and positions can be
    /// compared with the emission shape.
    /// </summary>
    private ParticleSystem Make(Action<ParticleSystem> setUp) =>
        _game.Runtime.World.Scene.Add("effect").Add(new ParticleSystem(new Material("Particle")) { Speed = 0 }, setUp);

    private static ParticleInstance[] Seen(ParticleSystem system) => ((IParticleDrawing)system).Particles.ToArray();

    [Fact]
    public void Particles_are_born_at_their_rate_live_their_time_and_end_after_the_stop()
    {
        // The steady count is rate times life: 20 × 0.5 = 10, and later 40 × 0.5 = 20. One less is
        // accepted because a birth and a death need not fall in the same frame.
        ParticleSystem system = Make(s => (s.Rate, s.LifeTime) = (20, 0.5f));
        _game.Play(2);
        system.Count.ShouldBeInRange(9, 10);
        system.Rate = 40;
        _game.Play(1);
        system.Count.ShouldBeInRange(19, 20);
        system.MaxParticles = 5;
        // One second is twice the life time, so the twenty from before have died and only the cap
        // of 5 decides the count.
        _game.Play(1);
        system.Count.ShouldBe(5);

        // Stopping ends the births only. The system goes on playing until its last particle has
        // died, which 0.6 seconds cover at a life of 0.5.
        system.Stop();
        system.IsPlaying.ShouldBeTrue();
        _game.Play(0.6f);
        (system.IsPlaying, system.Count).ShouldBe((false, 0));
    }

    [Theory]
    [InlineData(TestGame.Frame)]
    [InlineData(0.25f)]
    public void Bursts_come_once_a_round_at_every_frame_rate(float frame)
    {
        ParticleSystem system = Make(s =>
        {
            s.Rate = 0;
            // A life far longer than the test keeps what was born, so Count is the sum of the
            // bursts so far.
            s.LifeTime = 100;
            s.Duration = 1;
            s.Loops = false;
            s.Bursts = [new Burst(0, 3), new Burst(0.5f, 4)];
        });
        // The number of steps is worked out from the frame length, so both cases cover two
        // seconds: at 0.25 that is 8 steps. Without looping, only one round of 3 + 4 is due.
        _game.Step((int)MathF.Round(2 / frame), frame);
        system.Count.ShouldBe(7);
        system.IsEmitting.ShouldBeFalse();

        system.Loops = true;
        system.Play();
        // Rounds begin at 0, 1 and 2 seconds, and 2.25 ends before the third round's second burst:
        // 7 + 7 + 3 = 17, on top of the 7 still alive.
        _game.Step((int)MathF.Round(2.25f / frame), frame);
        system.Count.ShouldBe(7 + 17);
    }

    [Fact]
    public void Boxes_and_meshes_are_filled_and_may_change_while_it_plays()
    {
        var box = new BoxEmission(new Vector3(2, 0, 2));
        ParticleSystem system = Make(s =>
        {
            s.Emission = box;
            s.Rate = 500;
            s.LifeTime = 0.5f;
        });
        _game.Play(0.5f);
        Seen(system).ShouldAllBe(p => MathF.Abs(p.Position.X) <= 1 && p.Position.Y == 0);
        (box.Center, box.Size) = (new Vector3(10, 0, 0), new Vector3(4, 0, 2));
        // Longer than the life of 0.5, so particles born in the old box are gone before the new
        // limits are checked.
        _game.Play(0.6f);
        Seen(system).ShouldAllBe(p => MathF.Abs(p.Position.X - 10) <= 2);
        // The new box reaches from 8 to 12. A particle beyond 11.5 shows that the new size is used
        // and not just the new centre.
        Seen(system).Max(p => p.Position.X).ShouldBeGreaterThan(11.5f);

        // A small and a ninefold triangle, facing up.
        system.Emission = new MeshEmission(new Mesh
        {
            Positions = [new(0, 0, 0), new(0, 0, 1), new(1, 0, 0), new(20, 0, 0), new(20, 0, 3), new(23, 0, 0)],
            Indices = [0, 1, 2, 3, 4, 5],
        });
        system.Speed = 1;
        _game.Play(0.6f);
        // The areas are 0.5 and 4.5, so of about 250 living particles a tenth, some 25, belongs on
        // the small triangle. Choosing triangles without regard to area would put about 125 there
        // and break the range below.
        ParticleInstance[] seen = Seen(system);
        // Particles leave along the upward normal at speed 1 and live 0.5 seconds, which limits
        // their height to about 0.5.
        seen.ShouldAllBe(p => p.Position.Y > 0 && p.Position.Y < 0.51f);
        seen.Count(p => p.Position.X < 2).ShouldBeInRange(5, 50);

        // A mesh without triangles offers no surface to choose from. It must not throw, and
        // whatever is born has to sit at X 0.
        system.Emission = new MeshEmission(new Mesh());
        _game.Play(0.6f);
        Seen(system).ShouldAllBe(p => p.Position.X == 0);
    }

    [Theory]
    [InlineData(false, 10.5f)]
    [InlineData(true, 0.5f)]
    public void Particles_move_along_with_the_object_or_stay_behind(bool inWorld, float x)
    {
        ParticleSystem system = Make(s =>
        {
            s.IsInWorldSpace = inWorld;
            s.Emission = new BoxEmission(Vector3.Zero) { Center = new Vector3(0.5f, 0, 0) };
            s.Rate = 0;
            s.LifeTime = 10;
            s.Gravity = 2;
            s.Bursts = [new Burst(0, 1)];
        });
        // The burst at time 0 has to be born before the object moves. Its particle then either
        // goes along, 10 + 0.5 = 10.5, or stays at 0.5.
        _game.Step();
        system.Object.Position = new Vector3(10, 0, 0);
        _game.Play(1);
        ParticleInstance only = Seen(system).ShouldHaveSingleItem();
        only.Position.X.ShouldBe(x);
        // Falling for one second under a gravity of 2 gives ½ × 2 × 1² = 1 downwards; the
        // tolerance leaves room for the frame steps.
        only.Position.Y.ShouldBe(-1, 0.1f);
        ((IParticleDrawing)system).Bounds.Contains(only.Position).ShouldBeTrue();
    }

    [Fact]
    public void The_same_seed_shows_the_same_picture_and_no_rule_notices()
    {
        static (ParticleInstance[], float) Play()
        {
            using var game = new TestGame();
            var system = new ParticleSystem(new Material("Particle")) { Size = (0.1f, 2), Colors = [Color.White, Color.Black] };
            game.Runtime.World.Scene.Add("effect").Add(system);
            game.Play(1);
            // The number drawn after playing is the probe for the game's own generator: if the
            // effect had taken numbers from it, this would no longer be the first one of seed 1.
            return (Seen(system), game.Runtime.Random.Unit());
        }

        (ParticleInstance[] seen, float next) = Play();
        (ParticleInstance[] again, _) = Play();
        again.ShouldBe(seen);
        seen.Select(p => p.Size).Distinct().Count().ShouldBe(seen.Length);
        next.ShouldBe(new RandomSource(1).Unit());
    }

    [Fact]
    public void Switching_it_off_clears_it_and_steady_play_allocates_nothing()
    {
        ParticleSystem system = Make(s =>
        {
            s.Rate = 200;
            s.ColorOverLife = new Gradient((0, Color.White), (1, Color.Clear));
            s.SizeOverLife = Curve.Straight((0, 1), (1, 0));
        });
        _game.Play(3);
        // Reading once before the measurement keeps whatever the first reading sets up out of the
        // count.
        _ = ((IParticleDrawing)system).Particles;
        TestGame.MemoryTaken(() =>
        {
            _game.Step(20);
            _ = ((IParticleDrawing)system).Particles;
        }).ShouldBe(0);
        DrawList.Current.Particles.ShouldHaveSingleItem();
        system.Object.SetActive(false);
        DrawList.Current.Particles.ShouldBeEmpty();
        system.Count.ShouldBe(0);
        system.Object.SetActive(true);
        _game.Step(3);
        // Ten births at a rate of 200 take 0.05 seconds. The three steps therefore start from
        // nothing, with no births made up for the time spent switched off.
        system.Count.ShouldBeInRange(9, 10);
    }
}
