using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Ui.Screens.StartLevel;

/// <summary>A cover in a row of them.</summary>
public sealed class LevelCoverTypeItem : Component
{
    public required CoverTypeIcon CoverTypeIcon { get; init; }

    /// <summary>Names the cover; null where a tap means something else.</summary>
    public TooltipButton? TooltipButton { get; init; }

    public void Init(BiomeTypes biome, CoverTypes coverType, bool hide)
    {
        CoverTypeIcon.SetCoverType(biome, coverType, hide, isGrayscale: false);
        TooltipButton?.SetTextKey(hide ? "" : ConfigAssets.Get<CoverTypesConfig>().GetNameKey(biome, coverType));
    }
}
