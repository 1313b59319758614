using Oskavel.Game.Core;
using Oskavel.Game.PublisherSdk.Vibration;

namespace Oskavel.Game.Flow;

/// <summary>Lets the device vibrate, unless the player or the settings have switched that off.</summary>
public sealed class VibrationsManager : ToggleManagerBase<VibrationsManagerConfig>
{
    public void TriggerHapticType(GameHapticTypes hapticType)
    {
        if (IsEnabled() && !GameModel.GetBoolParam(Config.DisabledKey, false).Value)
            Haptics.Play((HapticPreset)hapticType);
    }

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().haptic_enabled;
        return true;
    }
}
