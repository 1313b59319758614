namespace Oskavel.Game.Board.Model;

/// <summary>The cover of a simple production tile, which asks for templates of exactly this class.</summary>
public sealed class CoverProductionSimple : Cover;
