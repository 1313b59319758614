using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Flow.Sessions;

internal static class SessionStars
{
    /// <summary>Publishes the stars that the counter shows, at once and for each new level.</summary>
    public static Observable<int> ObserveStars(this GameManager gameManager) => gameManager.Session.WhereNotNull()
        .Select(static Observable<int> (session) => session.GetResourceReactiveProperty(SessionResourceTypes.Stars))
        .Switch();
}
