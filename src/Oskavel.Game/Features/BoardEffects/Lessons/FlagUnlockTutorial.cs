/*
 * Remembers the last removed flag, so that its area can be shown after the flag has left the
 * board.
 */
using System.Numerics;
using Oskavel.Game.Features.BoardEffects.Kinds;
using R3;

namespace Oskavel.Game.Features.BoardEffects.Lessons;

/// <summary>Shows the area whose flag has just been removed.</summary>
public abstract class FlagUnlockTutorial<TFlag>(string messageText) : BoardEffectsTutorialStep(messageText)
    where TFlag : EffectBase
{
    private TFlag? _effect;

    protected abstract Vector3 GetAreaCenter(TFlag flag);

    protected override Vector3? FindPoint() => _effect == null ? null : GetAreaCenter(_effect);

    protected override void OnInitializeStep()
    {
        On(_gameManager.Session, _ => _effect = null);
        // Do stores the flag before the event reaches StartOn, so FindPoint already has it.
        StartOn(Removed<TFlag>().Do(flag => _effect = flag));
    }
}
