using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Ui.Screens.StartLevel;

/// <summary>A cover on a medal, with a tag where the level brings it for the first time. A tap names it.</summary>
public sealed class StartLevelCoverTypeItem : Component
{
    public const float Side = 76;

    public static readonly ITemplate<StartLevelCoverTypeItem> Template = NodeTemplate.Of("Cover", node =>
    {
        node.SizeDelta = new Vector2(Side);
        Image image = node.AddMedal(Side, ContemporaryLooks.Ivory).Node.AddIcon("cover_hidden", 46);
        return node.Add(new StartLevelCoverTypeItem
        {
            CoverTypeIcon = node.Add(new CoverTypeIcon { Image = image }),
            NewIndicator = node.AddTag(Localization.LocalizeCode("start_level_new_cover"), ContemporaryLooks.Berry, "New")
                .PlaceTag(Align.Top, new Vector2(0, 22)),
            TooltipButton = node.AddTooltipButton(),
        });
    });

    public required CoverTypeIcon CoverTypeIcon { get; init; }
    public required SceneObject NewIndicator { get; init; }
    public required TooltipButton TooltipButton { get; init; }

    public void Init(InitData data, bool isHide)
    {
        CoverTypeIcon.SetCoverType(data.BiomeType, data.CoverType, isHide, isGrayscale: false);
        NewIndicator.SetActive(data.IsNew);
        TooltipButton.SetTextKey(isHide ? "" : ConfigAssets.Get<CoverTypesConfig>().GetNameKey(data.BiomeType, data.CoverType));
    }

    public sealed record InitData(BiomeTypes BiomeType, CoverTypes CoverType, bool IsNew);
}
