using Oskavel.Game.Levels.Layouts;

namespace Oskavel.Game.Flow.Game;

/// <summary>Lays out a part of what a new level begins with. The player waits for all of them.</summary>
public interface IPredefineProcessor
{
    /// <param name="data">Null for a level without a layout.</param>
    Task StartProcess(LevelPredefineData? data);
}
