/*
 * Fills the picture and the name of an unlocked biome, both looked up in the biome config by the
 * unlock's biome.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework.Unlocks;
using Oskavel.Game.Ui.Screens.StartLevel;

namespace Oskavel.Game.Ui.Screens.Results;

/// <summary>Presents a new biome by a picture of its landscape.</summary>
public sealed class BiomeUnlockStateUI : BaseUnlockStateUI<BiomeUnlock>
{
    private readonly BiomesInfoConfig _biomesInfoConfig = ConfigAssets.Get<BiomesInfoConfig>();
    private Image _previewImage = null!;

    protected override void BuildPicture(UiNode place) => _previewImage = place.AddBiomeImage(new Vector2(ResultLooks.InnerWidth, 144));

    /// <summary>
    /// It needs the image from BuildPicture. It only overwrites the text and the sprite, so nothing
    /// of an earlier unlock remains when the same object is set up again.
    /// </summary>
    protected override void SetupImpl(BiomeUnlock unlock)
    {
        NameText.Text = Localization.LocalizeCode(_biomesInfoConfig.GetNameKey(unlock.Biome));
        _previewImage.Sprite = _biomesInfoConfig.GetPreviewSprite(unlock.Biome);
    }
}
