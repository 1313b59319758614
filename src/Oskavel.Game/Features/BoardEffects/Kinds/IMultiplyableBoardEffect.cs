namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>An effect whose count a multiplier on the same cell multiplies in place.</summary>
public interface IMultiplyableBoardEffect
{
    void Multiply(int multiplier);
}
