/*
 * Checks how a toggle manager decides whether it is on, and in which order its hooks, its flag and
 * its subscriptions react. LanternManager writes each hook to a list that it shares with the test,
 * together with the flag's value at that moment. Add prepares the stored lock first and then the
 * manager, which stays off until the game has made a step.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Core;
using R3;

namespace Oskavel.Game.Tests.Core;

public sealed class ToggleManagerTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly List<string> _heard = [];

    public void Dispose() => _game.Dispose();

    private sealed class LanternConfig : ToggleManagerConfigBase;

    private sealed class LanternManager : ToggleManagerBase<LanternConfig>
    {
        public List<string> Heard = [];
        public int? Remote;
        public Subject<int> Wind = new();

        protected override bool GetRemoteConfigEnableState(out int remoteState)
        {
            remoteState = Remote ?? 0;
            return Remote != null;
        }

        protected override void OnManagerEnabled()
        {
            Heard.Add($"lit while {IsEnabled()}");
            // The subscription belongs to the time the manager is on: a gust after switching off
            // goes unheard, and switching on again subscribes anew.
            Wind.Subscribe(strength => Heard.Add($"flickers {strength}")).AddTo(_toggleCompositeDisposable);
            base.OnManagerEnabled();
        }

        protected override void OnManagerDisabled()
        {
            Heard.Add($"out while {IsEnabled()}");
            base.OnManagerDisabled();
        }
    }

    private LanternManager Add(int? stored, int? remote, bool authored)
    {
        // The lock has to be stored before the manager exists, under the type's name with
        // "_Enabled" behind it.
        if (stored is { } locked)
            _game.Runtime.Preferences.SetInt("LanternManager_Enabled", locked);
        return _game.Runtime.World.Scene.Add("lantern").Add<LanternManager>(manager =>
        {
            manager.Heard = _heard;
            manager.Remote = remote;
            manager.Config = new LanternConfig { IsEnabled = authored };
        });
    }

    /// <summary>
    /// The first two rows set the lock against both other sources: 0 keeps the manager off and 2
    /// turns it on.
    /// </summary>
    [Theory]
    [InlineData(0, 1, true, false)]
    [InlineData(2, 0, false, true)]
    [InlineData(null, 1, false, true)]
    [InlineData(null, 0, true, false)]
    [InlineData(null, null, true, true)]
    [InlineData(null, null, false, false)]
    public void A_stored_lock_beats_the_remote_setting_which_beats_the_authored_one(
        int? stored, int? remote, bool authored, bool isOn)
    {
        LanternManager manager = Add(stored, remote, authored);
        manager.IsEnabled().ShouldBeFalse();
        _game.Step();
        manager.IsEnabled().ShouldBe(isOn);
        _heard.ShouldBe(isOn ? ["lit while False"] : []);
        _game.Lines.Count(line => line.Level == LogLevel.Warning).ShouldBe(stored == null ? 0 : 1);
        // Without a lock the key stays absent, so a remote or authored state is not stored as if
        // it were one.
        _game.Runtime.Preferences.Has(manager.GetEnableKey()).ShouldBe(stored != null);
    }

    [Fact]
    public void Its_hooks_run_before_the_flag_changes_and_only_for_a_change()
    {
        LanternManager manager = Add(null, null, authored: true);
        _game.Step();
        manager.IsEnabledReactiveProperty.Subscribe(isOn => _heard.Add($"flag {isOn}"));
        _heard.Clear();

        // Setting the state it already has calls no hook.
        manager.SetEnable(true, devLockState: false);
        _heard.ShouldBeEmpty();
        manager.SetEnable(false, devLockState: false);
        manager.Wind.OnNext(1);
        manager.SetEnable(true, devLockState: true);
        manager.Wind.OnNext(2);
        _heard.ShouldBe(["out while True", "flag False", "lit while False", "flag True", "flickers 2"]);
        // Only the last call asked for a lock, and it stored 1 for on.
        _game.Runtime.Preferences.GetInt("LanternManager_Enabled").ShouldBe(1);
    }

    [Fact]
    public void Destroyed_while_on_it_switches_off_once_and_its_flag_ends_without_a_last_value()
    {
        LanternManager manager = Add(null, null, authored: true);
        _game.Step();
        manager.IsEnabledReactiveProperty.Subscribe(isOn => _heard.Add($"flag {isOn}"), _ => _heard.Add("flag ends"));
        _heard.Clear();
        manager.Object.Destroy();
        _game.Step();
        // The flag completes before the hook runs, so its subscribers hear no False, while the
        // hook itself still reads True.
        _heard.ShouldBe(["flag ends", "out while True"]);
        manager.Wind.OnNext(1);
        _heard.Count.ShouldBe(2);
    }
}
