using Oskavel.Game.Core;
using Oskavel.Game.Flow;
using Oskavel.Game.PublisherSdk.Vibration;
using Oskavel.Game.Scenes;

namespace Oskavel.Game.Tests.Scenes;

/// <summary>The game's own switchable managers, started by the whole game with what is stored and set from outside.</summary>
public sealed class SwitchTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    private IToggleManager Manager(string id) =>
        _game.Runtime.World.FindAll<IToggleManager>().Single(manager => manager.GetManagerId() == id);

    [Theory]
    [InlineData(nameof(VibrationsManager), "haptic_enabled")]
    public void A_stored_lock_beats_the_remote_setting_of_each(string id, string remoteKey)
    {
        _game.StartGame(new StartConditions { Settings = $""" "{remoteKey}": 0 """ });
        IToggleManager manager = Manager(id);
        manager.IsEnabled().ShouldBeFalse();
        manager.SetEnable(true, devLockState: true);

        _game.Runtime.World.Load(GameScene.Name);
        _game.Step();
        Manager(id).ShouldNotBe(manager);
        Manager(id).IsEnabled().ShouldBeTrue();
    }

    [Fact]
    public void Vibrations_follow_the_players_wish_at_once()
    {
        _game.StartGame();
        VibrationsManager vibrations = _game.Runtime.World.Require<VibrationsManager>();
        vibrations.TriggerHapticType(GameHapticTypes.LightImpact);
        Haptics.LastPreset.ShouldBe(HapticPreset.LightImpact);

        GameModel.SetBoolParam(GameKeys.VibrationDisabledKey, true);
        vibrations.TriggerHapticType(GameHapticTypes.Success);
        GameModel.SetBoolParam(GameKeys.VibrationDisabledKey, false);
        vibrations.SetEnable(false, devLockState: false);
        vibrations.TriggerHapticType(GameHapticTypes.Success);
        Haptics.Played.ShouldBe(1);
    }
}
