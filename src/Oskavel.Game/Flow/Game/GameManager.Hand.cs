using Oskavel.Engine.Streams;

namespace Oskavel.Game.Flow.Game;

/// <summary>How the player takes tiles from the hand.</summary>
public sealed partial class GameManager
{
    private readonly ReactiveValue<int> _selectedIndex = new();
    private readonly ReactiveValue<GameHandlingModes> _handlingMode = new();

    /// <summary>The tile that is chosen where the hand shows several to choose from.</summary>
    public ReadOnlyReactiveValue<int> SelectedIndex => _selectedIndex;

    public ReadOnlyReactiveValue<GameHandlingModes> HandlingMode => _handlingMode;

    public void SelectItemIndex(int index) => _selectedIndex.Value = index;
}
