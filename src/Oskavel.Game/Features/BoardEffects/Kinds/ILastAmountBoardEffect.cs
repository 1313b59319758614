namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>An effect that remembers its count before the last change, so that a view can animate the change.</summary>
public interface ILastAmountBoardEffect
{
    int GetLastAmount();
}
