using System.Text;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Ui.Text;

/// <summary>A letter or an icon of a text, with what the marks around it say.</summary>
/// <param name="Icon">Stands in place of the letter.</param>
/// <param name="Size">Null for the label's own.</param>
/// <param name="Color">Null for the label's own.</param>
internal readonly record struct TextPiece(Rune Letter, Sprite? Icon, float? Size, Color? Color, bool IsBold)
{
    public bool IsSpace => Icon == null && Letter.Value == ' ';
    public bool IsLineEnd => Icon == null && Letter.Value == '\n';
}
