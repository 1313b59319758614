using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Levels.Layouts;

/// <summary>A developer's switch for whether the tiles that are laid for a decoration are active. Its button is green when they are.</summary>
public sealed class LevelDecorationTools : Component
{
    private bool _isActive;

    public required Image ButtonFace { get; init; }

    public bool GetPlaceTilesState() => _isActive;

    public void ToggleActiveState()
    {
        _isActive = !_isActive;
        ButtonFace.Color = _isActive ? new Color(0, 1, 0, 1) : new Color(1, 0, 0, 1);
    }
}
