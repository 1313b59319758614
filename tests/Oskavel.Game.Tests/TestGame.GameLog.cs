using Oskavel.Game.Core;

namespace Oskavel.Engine.Tests;

public sealed partial class TestGame
{
    /// <summary>A player's game drops what goes to <see cref="GameDebug"/>; tests record it.</summary>
    partial void OnCreated() => GameDebug.LogsEnabled = true;
}
