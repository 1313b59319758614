using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>Where a counter has its number from.</summary>
public abstract class GameResourceDataSource : Component
{
    public abstract ReadOnlyReactiveValue<int> GetCountProperty();
}
