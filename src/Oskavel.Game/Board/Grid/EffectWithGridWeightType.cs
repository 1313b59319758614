namespace Oskavel.Game.Board.Grid;

/// <summary>What is thrown onto places that are drawn by weight.</summary>
public enum EffectWithGridWeightType
{
    BoardEffect = 0,
}
