/*
 * Draws a perk as a tinted face with an icon on top. The two factories choose the shape and the
 * icon's share of it, and Show then sets colour, sprite and fade for a perk.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens;

namespace Oskavel.Game.Features.Talents.Views;

/// <summary>A perk's picture on a face of its colour.</summary>
internal sealed class PerkMedal(Image face, float pictureSide)
{
    private readonly Image _picture = face.Node.AddIcon("tile", pictureSide);

    public UiNode Node => face.Node;

    /// <summary>Fades the picture alone.</summary>
    public float Alpha
    {
        get => _picture.Alpha;
        set => _picture.Alpha = value;
    }

    /// <summary>
    /// The icon takes 0.56 of the side here and 0.62 on a disc: a side of 100 gives 56 or 62.
    /// </summary>
    public static PerkMedal AddHexagon(UiNode parent, float side) => new(parent.AddMedal(side, Color.White), side * 0.56f);

    public static PerkMedal AddRound(UiNode parent, float side) => new(parent.AddDisc("Medal", side, Color.White), side * 0.62f);

    public void Show(PerkTypes type, bool isLocked = false)
    {
        PerkIconsConfig icons = ConfigAssets.Get<PerkIconsConfig>();
        face.Color = isLocked ? ContemporaryLooks.Stone : icons.GetColor(type);
        _picture.Sprite = icons.GetSprite(type);
        _picture.Enabled = _picture.Sprite != null;
        // Show overwrites Alpha, so a caller that wants another fade must set it afterwards.
        Alpha = isLocked ? 0.55f : 1;
    }
}
