using System.Numerics;
using R3;

namespace Oskavel.Game.Features.BoardEffects.Lessons;

/// <summary>Shows a locked area that the keys on the board can open.</summary>
public sealed class FlagForLocksWithKeysEffectShowTutorial() : BoardEffectsTutorialStep("tutorial_effects_key_area")
{
    protected override Vector3? FindPoint() => Hexes.FindFlagWithEnoughKeys()?.AreaCenter;

    protected override void OnInitializeStep() =>
        StartOn(_gameManager.OnSessionStartedAsObservable().Select(static Observable<int> (session) => session.Turn).Switch());
}
