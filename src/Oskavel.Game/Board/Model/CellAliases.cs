namespace Oskavel.Game.Board.Model;

/// <summary>Tiles that are referred to by name.</summary>
public enum CellAliases
{
    Ufo = 0,
    Mountain = 1,
    Eraser = 2,
}
