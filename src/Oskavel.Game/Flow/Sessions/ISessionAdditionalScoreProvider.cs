using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Flow.Sessions;

/// <summary>Pays stars of its own when a tile is placed. Each session asks all components of this kind.</summary>
public interface ISessionAdditionalScoreProvider
{
    /// <summary>The stars that it would pay for the pending tile where that stands now; 0 while it is switched off.</summary>
    int GetAdditionalScore(GameHex tile);
}
