using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Ui.Screens.StartLevel;

/// <summary>A row of covers.</summary>
public sealed class CoverTypesContainer : Component
{
    private readonly List<LevelCoverTypeItem> _coverTypeItems = [];

    public required ITemplate<LevelCoverTypeItem> CoverTypeItemTemplate { get; init; }

    public static ITemplate<LevelCoverTypeItem> ItemTemplate(float side, bool isNamedByTap) => NodeTemplate.Of("Cover", node =>
    {
        node.SizeDelta = new Vector2(side);
        Image image = node.AddIcon("cover_hidden", side);
        image.Node.Fill();
        return node.Add(new LevelCoverTypeItem
        {
            CoverTypeIcon = node.Add(new CoverTypeIcon { Image = image }),
            TooltipButton = isNamedByTap ? node.AddTooltipButton() : null,
        });
    });

    public static CoverTypesContainer AddTo(UiNode parent, float side, bool isNamedByTap)
    {
        UiNode row = parent.AddChild("Covers");
        row.Add<RowLayout>(layout => (layout.Spacing, layout.Align) = (side / 8, Align.Center));
        return row.Add(new CoverTypesContainer { CoverTypeItemTemplate = ItemTemplate(side, isNamedByTap) });
    }

    /// <param name="hideCovers">Keeps all but towns secret.</param>
    public void SetCoverTypes(IEnumerable<(BiomeTypes Biome, CoverTypes Cover)> covers, bool hideCovers)
    {
        ClearCoverTypes();
        foreach ((BiomeTypes biome, CoverTypes cover) in covers)
        {
            if (cover == CoverTypes.Dummy)
                continue;

            LevelCoverTypeItem item = CoverTypeItemTemplate.Create(Object);
            item.Init(biome, cover, hideCovers && cover != CoverTypes.Town);
            _coverTypeItems.Add(item);
        }
    }

    public void ClearCoverTypes()
    {
        foreach (LevelCoverTypeItem item in _coverTypeItems)
            item.Object.Destroy();
        _coverTypeItems.Clear();
    }
}
