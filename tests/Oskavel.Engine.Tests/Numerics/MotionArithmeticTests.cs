/*
 * Checks the arithmetic behind movement: eases, curves through keys, and smoothing towards a
 * target. The functions are called directly with numbers worked out by hand, without a running
 * game. Smoothing hands its velocity back by reference, so in those tests one call's result feeds
 * the next.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Tests.Numerics;

public sealed class MotionArithmeticTests
{
    [Fact]
    public void Every_ease_leads_from_start_to_end_without_a_jump()
    {
        foreach (Ease ease in Enum.GetValues<Ease>())
        {
            ease.At(0).ShouldBe(0);
            ease.At(1).ShouldBe(1);
            for (int i = 0; i < 1000; i++)
                MathF.Abs(ease.At((i + 1) / 1000f) - ease.At(i / 1000f)).ShouldBeLessThan(0.02f, ease.ToString());
        }
    }

    /// <summary>
    /// The values follow from the formulas, such as 1 - 0.5² = 0.75 for OutQuad and 1 - 4 × 0.25³ =
    /// 0.9375 for InOutCubic. The Back eases leave the range from 0 to 1 on purpose, and the two
    /// Bounce values add up to 1 because one mirrors the other.
    /// </summary>
    [Theory]
    [InlineData(Ease.OutQuad, 0.5f, 0.75f)]
    [InlineData(Ease.InOutQuad, 0.25f, 0.125f)]
    [InlineData(Ease.InCubic, 0.5f, 0.125f)]
    [InlineData(Ease.OutCubic, 0.5f, 0.875f)]
    [InlineData(Ease.InOutCubic, 0.75f, 0.9375f)]
    [InlineData(Ease.InSine, 2 / 3f, 0.5f)]
    [InlineData(Ease.OutSine, 1 / 3f, 0.5f)]
    [InlineData(Ease.InBack, 0.5f, -0.0876975f)]
    [InlineData(Ease.OutBack, 0.5f, 1.0876975f)]
    [InlineData(Ease.InOutBack, 0.25f, -0.0996818f)]
    [InlineData(Ease.OutBounce, 0.5f, 0.765625f)]
    [InlineData(Ease.InBounce, 0.5f, 0.234375f)]
    public void Eases_have_their_shape(Ease ease, float time, float way) => ease.At(time).ShouldBe(way, 1e-5f);

    [Fact]
    public void A_curve_follows_its_tangents_and_is_flat_beyond_its_ends()
    {
        // The later key comes first, so the curve has to sort its keys by time.
        var curve = new Curve(new CurveKey(2, 5, In: 0), new CurveKey(1, 3, Out: 4));
        curve.At(-10).ShouldBe(3);
        // Close to the first key the curve climbs with its outgoing tangent: 3 + 4 × 0.01 = 3.04.
        curve.At(1.01f).ShouldBe(3.04f, 0.005f);
        // Halfway, a cubic gives the mean of the values plus an eighth of the tangents'
        // difference: 4 + (4 - 0) / 8 = 4.5.
        curve.At(1.5f).ShouldBe(4.5f, 1e-5f);
        curve.At(2).ShouldBe(5);
        curve.At(99).ShouldBe(5);
        new Curve().At(1).ShouldBe(0);

        Curve.Straight((0, 0), (1, 2), (3, 0)).At(2).ShouldBe(1, 1e-5f);
        Curve.Smooth((0, 0), (1, 1), (2, 0)).At(1).ShouldBe(1);
    }

    [Fact]
    public void Smoothing_arrives_alike_at_every_frame_rate_and_never_swings_over()
    {
        // The total time is 0.3 seconds whatever the number of frames, so 3 long steps and 60
        // short ones must end at the same value.
        static float After(int frames)
        {
            float value = 10, velocity = 0;
            for (int i = 0; i < frames; i++)
                value = Smoothing.Step(value, 20, ref velocity, 0.2f, 0.3f / frames);
            return value;
        }

        After(3).ShouldBe(After(60), 1e-3f);
        After(3).ShouldBeInRange(17, 19.9f);

        // This speed would carry the value far past its target within the step. The result must
        // stop at the target and the speed must be cleared, or the next step would swing over.
        var speed = new Vector3(0, 500, 0);
        Smoothing.Step(Vector3.Zero, Vector3.UnitY, ref speed, 0.2f, 0.1f).ShouldBe(Vector3.UnitY);
        speed.ShouldBe(Vector3.Zero);
    }

    [Fact]
    public void Smoothing_without_time_arrives_at_once_and_angles_go_the_shorter_way()
    {
        float velocity = 7;
        Smoothing.Step(1, 5, ref velocity, 0, 0.01f).ShouldBe(5);
        velocity.ShouldBe(0);
        // From 350 to 10 the shorter way is 20 degrees upwards. The result is not wrapped at 360,
        // so it may run up to 370.
        Smoothing.StepAngle(350, 10, ref velocity, 0.2f, 0.1f).ShouldBeInRange(350.1f, 370);
    }
}
