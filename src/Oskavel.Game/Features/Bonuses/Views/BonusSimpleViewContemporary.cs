using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;

namespace Oskavel.Game.Features.Bonuses.Views;

/// <summary>Lets a flying point show the picture of a bonus in place of its icon.</summary>
public sealed class BonusSimpleViewContemporary : Component
{
    private const float Side = 96;

    public void SetData(IBonusInfo bonus, BiomeTypes biomeType)
    {
        var point = (UiNode)Object;
        Get<Image>()?.Enabled = false;
        point.SizeDelta = new Vector2(Side);
        point.ShowBonus(bonus, biomeType);
    }
}
