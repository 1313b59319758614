using Oskavel.Engine.Streams;

namespace Oskavel.Game.Flow.Game;

/// <summary>
/// A manager whose running work may still give the player tiles or win the level. <see cref="GameManager"/> finds all of them
/// when it wakes. It offers no revive and loses no level while one is busy, and checks again when that ends.
/// </summary>
public interface IMayBringTiles
{
    ReadOnlyReactiveValue<bool> IsBusy { get; }
}
