/*
 * Checks which calls the haptics make on a phone, using a RecordingPhone that writes them down as
 * text. A test assigns the phone to Haptics.Platform, asks for presets or patterns, and compares
 * the calls, the handles left open and the number of requests played. The phone's API level and
 * abilities decide the form of the call. A gate that depends on game time holds back patterns that
 * follow too closely, so the tests step the game between requests.
 */
using Oskavel.Game.PublisherSdk.Vibration;

namespace Oskavel.Game.Tests.PublisherSdk;

public sealed class HapticsTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The API level alone does not decide. At 28 the primitives are reported but a wave is still
    /// played, and at 33 without primitives it is a wave again. In the legacy form the numbers
    /// alternate between pause and vibration: wait 0, on 30, off 70, and so on.
    /// </summary>
    [Theory]
    [InlineData(25, true, true, HapticPreset.Failure, "legacy 0 30 70 30 70 70")]
    [InlineData(26, false, true, HapticPreset.Warning, "on-off 0 40 110 30")]
    [InlineData(28, true, true, HapticPreset.HeavyImpact, "wave 0 36 74 at 0 115 255")]
    [InlineData(33, true, false, HapticPreset.Success, "wave 0 20 90 35 at 0 128 0 230")]
    [InlineData(30, true, true, HapticPreset.Success, "c 0.5 after 0, c 0.9 after 90")]
    [InlineData(33, true, true, HapticPreset.HeavyImpact, "r 0.7 after 0, t 1 after 0")]
    public void A_preset_plays_in_the_best_way_that_the_phone_offers(int api, bool amplitudes, bool primitives, HapticPreset preset, string call)
    {
        var phone = new RecordingPhone { ApiLevel = api, HasAmplitudes = amplitudes, HasPrimitives = primitives };
        Haptics.Platform = phone;
        Haptics.Play(preset);
        Haptics.Stop();

        phone.Calls.ShouldBe([call, "cancel"]);
        phone.OpenHandles.ShouldBe(0);
    }

    [Fact]
    public void A_pattern_that_follows_closely_plays_only_when_it_is_louder()
    {
        // The seconds count from the request before. The second comes 0.03 after the first and is
        // refused, and the third, 0.05 after the first, is let through. The last is too weak to
        // play, however long it is.
        RecordingPhone phone = UsePhone();
        (float Seconds, float Intensity, int Length, bool Plays)[] requests =
        [
            (0, 0.705f, 20, true),
            (0.03f, 0.7f, 20, false),
            (0.02f, 0.7f, 20, true), // The refused one has not moved the gate's time.
            (0.01f, 0.695f, 30, true), // As strong, and longer.
            (0.01f, 0.72f, 5, true),
            (0.01f, 0.005f, 500, false),
        ];
        foreach ((float seconds, float intensity, int length, bool plays) in requests)
        {
            _game.Step(seconds: seconds);
            phone.Calls.Clear();
            Haptics.PlayCustom(intensity, 1, length);
            phone.Calls.Count.ShouldBe(plays ? 1 : 0, $"{intensity} for {length} ms");
        }

        // Refused requests are counted as well, so all six appear.
        Haptics.Played.ShouldBe(requests.Length);
    }

    [Fact]
    public void Without_the_focus_or_switched_off_the_vibrator_is_released_until_the_next_pattern()
    {
        RecordingPhone phone = UsePhone();
        Haptics.Light();
        _game.Runtime.Events.Focus(false);
        Haptics.Heavy();
        phone.OpenHandles.ShouldBe(0);
        _game.Runtime.Events.Focus(true);
        Haptics.Selection(); // Weaker and at once, but the release has opened the gate.
        Haptics.Enabled = false;
        Haptics.Heavy();

        phone.Calls.ShouldBe(["legacy 0 20", "cancel", "legacy 0 12", "cancel"]);
        (Haptics.Played, Haptics.LastPreset).ShouldBe((3, HapticPreset.Selection));
    }

    [Fact]
    public void After_a_failed_call_the_phone_vibrates_once_plainly_and_never_again()
    {
        var phone = new RecordingPhone { IsBroken = true };
        Haptics.Platform = phone;
        Haptics.Light();
        // The phone works again from here on, so the missing calls show that the failure is
        // remembered. Even Stop sends no cancel, and the failed call must not leave a handle open.
        phone.IsBroken = false;
        Haptics.Stop();
        Haptics.Heavy();

        phone.Calls.ShouldBe(["once"]);
        phone.OpenHandles.ShouldBe(0);
        _game.Lines.ShouldContain(line => line.Text.StartsWith("[QuenHaptics] Native Android call failed (The motor is stuck.)"));
    }

    [Fact]
    public void A_device_without_a_motor_only_counts_the_requests()
    {
        Haptics.Supported.ShouldBeFalse();
        new AndroidHapticBackend(Haptics.Platform).IsSupported.ShouldBeFalse();
        var phone = new RecordingPhone { HasMotor = false };
        Haptics.Platform = phone;
        Haptics.Success();
        // None is not counted as a request, while Success is, even though there is no motor to
        // play it.
        Haptics.Play(HapticPreset.None);

        phone.Calls.ShouldBeEmpty();
        Haptics.Played.ShouldBe(1);
    }

    [Fact]
    public void A_pattern_sorts_its_pulses_and_ignores_the_silent_ones()
    {
        // The first pulse starts at 110 and lasts 35, which gives 145 ms, and its strength of 1.5
        // is limited to 1. The pulse without a valid strength and the one with a negative length
        // do not extend the total, though they would reach 900 and 490.
        new HapticPattern(HapticPreset.None, new(1.5f, -2, 35, 110), new(float.NaN, 1, 900), new(1, 1, -10, 500))
            .ToString().ShouldBe("None peak=1.00 3 pulse(s) 145ms");
        // The later pulse is given first, and the start of -3 becomes 0.
        new HapticPattern(HapticPreset.None, new(1, 1, 5, 40), new(1, 1, 5, -3)).StartsMs.ShouldBe([0, 40]);
    }

    /// <summary>
    /// Level 25 gives the plain legacy calls, which are the easiest to compare.
    /// </summary>
    private static RecordingPhone UsePhone() => (RecordingPhone)(Haptics.Platform = new RecordingPhone { ApiLevel = 25 });
}
