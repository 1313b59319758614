namespace Oskavel.Game.Flow.Sessions;

/// <summary>Adds stars of its own to what the tile that is being placed would pay.</summary>
public interface ISessionAdditionalScoreProvider
{
    int GetAdditionalScore();
}
