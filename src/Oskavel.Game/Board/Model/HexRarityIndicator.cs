using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Board.Model;

/// <summary>The glow that tells how rare a tile is.</summary>
public sealed class HexRarityIndicator : Component;
