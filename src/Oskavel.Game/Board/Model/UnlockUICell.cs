namespace Oskavel.Game.Board.Model;

/// <summary>A tile in the picture that celebrates an unlock.</summary>
public sealed class UnlockUICell : HexBase;
