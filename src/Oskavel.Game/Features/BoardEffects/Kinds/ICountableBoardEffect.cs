namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>An effect with one main count: a reward, the keys collected or the turns left.</summary>
public interface ICountableBoardEffect
{
    int GetAmount();

    void SetAmount(int amount);
}
