using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;

namespace Oskavel.Game.Ui.Screens.Hud.Counters;

/// <summary>The source of a counter's number.</summary>
public abstract class GameResourceDataSource : Component
{
    public abstract ReadOnlyReactiveValue<int> GetCountProperty();
}
