using Oskavel.Engine.Scenes;

namespace Oskavel.Game.DevTools.Tools.Hexes;

/// <summary>Marks the object that holds the tools for the hex geometry.</summary>
public sealed class GridInGameTools : Component;
