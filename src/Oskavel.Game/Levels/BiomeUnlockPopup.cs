using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Levels;

/// <summary>Shows a biome that the player can build in from now on, by some of what grows and stands there.</summary>
public sealed class BiomeUnlockPopup : PopupWithData<BiomeUnlockPopupArgs>
{
    private static readonly CoverTypes[] Seen = [CoverTypes.Field, CoverTypes.Forest, CoverTypes.Town, CoverTypes.Water];

    private readonly List<Image> _covers = [];

    public BiomeUnlockPopup() => Prewarm = false;

    public override void SetData(BiomeUnlockPopupArgs data)
    {
        for (int i = 0; i < Seen.Length; i++)
            _covers[i].Sprite = Sprites.Get(CoversManager.GetCoverSpriteName(data.UnlockedBiome, Seen[i]));
    }

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("biome_unlocked"), closes: false);
        UiNode covers = card.AddChild("Covers");
        covers.Add<RowLayout>(row => (row.Spacing, row.Align) = (16, Align.Center));
        foreach (CoverTypes _ in Seen)
            _covers.Add(covers.AddIcon("cover_hidden", 96));
        card.AddButton(Localization.LocalizeCode("ok"), Close);
    }
}
