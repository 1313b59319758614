using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Flow.Shell;

/// <summary>Stays where the level map is scrolled to.</summary>
public sealed class MenuMapPoint : Component
{
    [Peer] private GameManager _gameManager = null!;

    protected override void OnLateFrame() => Object.Position = Vector3.UnitZ * _gameManager.MapFocusPosition.Value;
}
