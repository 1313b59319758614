using System.Numerics;

namespace Oskavel.Game.Features.BoardEffects.Lessons;

/// <summary>Shows the nearest reward of the first level that begins with rewards on its cells.</summary>
public sealed class RewardCellsTutorialStep() : BoardEffectsTutorialStep("tutorial_effects_reward")
{
    protected override Vector3? FindPoint() =>
        _gameManager.GetSessionLayout()?.BoardEffectsSaveData == null ? null : Hexes.WithFreeRewards().NearestToOrigin()?.HexCoord.WorldPosition();

    protected override void OnInitializeStep() => StartOn(_gameManager.OnSessionStartedAsObservable());
}
