using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Features.Bonuses.Views;

public static class BonusLooks
{
    /// <summary>Replaces all that is under a square node by the picture of a bonus, in the size of the node.</summary>
    public static void ShowBonus(this UiNode holder, IBonusInfo bonus, BiomeTypes biome, UISetTypes skin = UISetTypes.Contemporary)
    {
        holder.DestroyAllChildren(isImmediate: false);
        ITemplate<BonusImage>? template = skin == UISetTypes.Contemporary ? bonus.BonusImageTemplateContemporary : bonus.BonusImageTemplate;
        template?.Create(holder).Setup(biome, bonus.CoverType);
    }
}
