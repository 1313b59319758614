namespace Oskavel.Game.Board.Covers;

/// <summary>Knows which templates may not be offered now, such as a unique tile that lies on the board already.</summary>
public interface ICoverRestrictions
{
    bool CheckRarityRestrictions(Cover cover);
}
