namespace Oskavel.Game.Core;

/// <summary>The names under which the scenes are defined and loaded.</summary>
public static class SceneNames
{
    public const string Initial = "InitialScene";
    public const string Game = "GameScene";
}
