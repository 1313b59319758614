/*
 * Fills a card with a sample hex, a name and a cover icon, the hex and the icon both drawn from
 * the same cover data.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Ui.Screens.Gallery;

/// <summary>The card of a tile that the player has.</summary>
public sealed class DecorUiItem : Component
{
    public required SampleHex SampleHex { get; init; }
    public required Label TileName { get; init; }
    public required CoverTypeIcon CoverTypeIcon { get; init; }

    /// <summary>
    /// The icon takes the biome and main cover type, and is neither hidden nor grey here.
    /// </summary>
    public void Init(HexCoverData hexCoverData, string tileName)
    {
        SampleHex.SetCoverData(hexCoverData);
        TileName.Text = tileName;
        CoverTypeIcon.SetCoverType(hexCoverData.Biome, hexCoverData.GetMainCoverType(), hide: false, isGrayscale: false);
    }

    public void SetHexPlace(HexPlaces place) => SampleHex.SetHexPlace(place);
}
