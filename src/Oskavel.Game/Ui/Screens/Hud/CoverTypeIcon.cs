using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>Shows a cover as it is in a biome.</summary>
public sealed class CoverTypeIcon : Component
{
    private readonly CoverTypesConfig _coverConfig = ConfigAssets.Get<CoverTypesConfig>();

    public required Image Image { get; init; }

    /// <param name="hide">A cover that the player doesn't know yet.</param>
    /// <param name="isGrayscale">A cover that can't be used at the moment.</param>
    public void SetCoverType(BiomeTypes biome, CoverTypes coverType, bool hide, bool isGrayscale)
    {
        Sprite sprite = hide ? Sprites.Get(_coverConfig.HideSprite)
            : isGrayscale ? _coverConfig.GetGrayscaleSprite(biome, coverType)
            : _coverConfig.GetSprite(biome, coverType);
        Image.Sprite = sprite;
        // Icons that wear the colours of their biome already would get dark.
        Image.Color = sprite.IsPlain && !hide && !isGrayscale ? _coverConfig.GetColor(biome, coverType) : Color.White;
    }
}
