using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Model;
using R3;

namespace Oskavel.Game.Levels.Layouts;

/// <summary>Lets the layouts of levels drop onto the board.</summary>
public sealed class LevelDecorationManager : Component
{
    private readonly EventStream<IReadOnlyCollection<HexCoord>> _onHexesAdded = new();

    /// <summary>The places of tiles that have just landed.</summary>
    public Observable<IReadOnlyCollection<HexCoord>> OnHexesAddedAsObservable() => _onHexesAdded;

    public bool IsEnabled() => false;
}
