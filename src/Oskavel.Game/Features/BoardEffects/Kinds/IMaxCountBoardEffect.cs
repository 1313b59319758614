namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>An effect whose count has a target.</summary>
public interface IMaxCountBoardEffect
{
    int GetMaxAmount();

    void SetMaxAmount(int maxAmount);
}
