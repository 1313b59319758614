using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Features.BoardEffects.Throwing;

/// <summary>A row of a popup with an icon for each kind of effect that a landmark throws. It is hidden if there is nothing to show.</summary>
public sealed class ThrownEffectsRow(UiNode parent)
{
    private const float IconSide = 36;

    private readonly UiNode _row = parent.AddRow("Thrown effects", spacing: 0);
    private UiNode? _items;

    /// <summary>The sum of each kind that a landmark throws, in the order of its layout. Empty while throwing is switched off.</summary>
    public static List<KeyValuePair<EffectTypes, int>> GetAmounts(string? unlockKey) =>
        Runtime.Current.World.Require<BoardEffectsManager>() is { Config.EnableUniqTileEffectsTrow: true } manager
        && manager.IsEnabled()
        && manager.Config.ThrowingConfig.GetSettings().GetThrowingPredefinedUniqItem(unlockKey)?.Data is { } layout
            ? [.. layout.Hexes.SelectMany(hex => hex.Effects)
                .AggregateBy(effect => effect.EffectType, 0, (sum, effect) => sum + BoardEffectsController.GetEffectAmount(effect))]
            : [];

    public void Show(string? unlockKey)
    {
        Dictionary<EffectTypes, string> icons = ConfigAssets.Get<ThrowingConfig>().EffectIcons;
        List<KeyValuePair<EffectTypes, int>> amounts = GetAmounts(unlockKey).FindAll(kind => icons.ContainsKey(kind.Key));
        _row.SetActive(amounts.Count > 0);
        _items?.Destroy();
        _items = _row.AddRow("Items", spacing: 18);
        _items.AddText(Localization.LocalizeCode("board_effects_thrown"));
        foreach ((EffectTypes kind, int amount) in amounts)
        {
            UiNode item = _items.AddRow($"{kind}", spacing: 4);
            item.AddIcon(icons[kind], IconSide);
            item.AddText(amount >= 1 ? $"+{amount}" : "", Theme.Current.Body with { Font = Font.Bold });
        }
    }
}
