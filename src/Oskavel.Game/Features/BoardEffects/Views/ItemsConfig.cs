using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Features.BoardEffects.Items;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Features.BoardEffects.Looks;

namespace Oskavel.Game.Features.BoardEffects.Views;

/// <summary>Which item shows which kind of effect, on the board and on the screen.</summary>
public sealed class ItemsConfig
{
    [JsonIgnore]
    public Dictionary<EffectTypes, ITemplate<HexViewItem>> EffectItems { get; } = new()
    {
        [EffectTypes.MultiplyAll] = ItemTemplates3d.Multiply,
        [EffectTypes.TilesAdd] = ItemTemplates3d.Tiles,
        [EffectTypes.SoftAdd] = ItemTemplates3d.Soft,
        [EffectTypes.HardAdd] = ItemTemplates3d.Hard,
        [EffectTypes.ScoreAdd] = ItemTemplates3d.Score,
        [EffectTypes.TileCopy] = ItemTemplates3d.Copy,
        [EffectTypes.CoverTypeAdd] = ItemTemplates3d.Cover,
        [EffectTypes.KeysForLocks] = ItemTemplates3d.Keys,
        [EffectTypes.BoundBlock] = ItemTemplates3d.Block,
        [EffectTypes.LockWithKeys] = ItemTemplates3d.KeyLock,
        [EffectTypes.LockWithTurns] = ItemTemplates3d.TurnLock,
        [EffectTypes.FlagForLocks] = ItemTemplates3d.KeyFlag,
        [EffectTypes.FlagForLocksTurn] = ItemTemplates3d.TurnFlag,
    };

    /// <summary>Blocks have no entry: they always stand on the board.</summary>
    [JsonIgnore]
    public Dictionary<EffectTypes, ITemplate<HexViewItem>> EffectItemUis { get; } = new()
    {
        [EffectTypes.MultiplyAll] = ItemTemplatesUi.Multiply,
        [EffectTypes.TilesAdd] = ItemTemplatesUi.Tiles,
        [EffectTypes.SoftAdd] = ItemTemplatesUi.Soft,
        [EffectTypes.HardAdd] = ItemTemplatesUi.Hard,
        [EffectTypes.ScoreAdd] = ItemTemplatesUi.Score,
        [EffectTypes.TileCopy] = ItemTemplatesUi.Copy,
        [EffectTypes.CoverTypeAdd] = ItemTemplatesUi.Cover,
        [EffectTypes.KeysForLocks] = ItemTemplatesUi.Keys,
        [EffectTypes.LockWithKeys] = ItemTemplatesUi.KeyLock,
        [EffectTypes.LockWithTurns] = ItemTemplatesUi.TurnLock,
        [EffectTypes.FlagForLocks] = ItemTemplatesUi.KeyFlag,
        [EffectTypes.FlagForLocksTurn] = ItemTemplatesUi.TurnFlag,
    };

    /// <summary>The names of the icons in a locked area's list of rewards.</summary>
    public Dictionary<EffectTypes, string> EffectItemSprites { get; set; } = [];

    /// <summary>How far a cell's items on the screen rise above the pending tile, in units of the canvas.</summary>
    public float SelectedTileUiVerticalOffset { get; set; }

    /// <summary>Prefers models on the board to medallions on the screen. The remote setting wins.</summary>
    public bool Ui3dPriority { get => QuendleExt.Remote?.game_feature_boardeffects_ui3dpriority_enabled.IsOn() ?? field; set; }

    /// <summary>Of the circle in which several models stand on a cell.</summary>
    public float Ui3dLayoutRadius { get; set; } = 0.5f;

    /// <summary>Seconds between the hops of a cell's models.</summary>
    public float Ui3dAnimationsDelay { get; set; } = 0.3f;

    public ITemplate<HexViewItem>? GetHexViewItem3dForEffect(EffectTypes type) => EffectItems.GetValueOrDefault(type);

    public ITemplate<HexViewItem>? GetHexViewItemUiForEffect(EffectTypes type) => EffectItemUis.GetValueOrDefault(type);

    public Sprite? GetItemSpriteForEffect(EffectTypes type) => EffectItemSprites.TryGetValue(type, out string? name) ? Sprites.Get(name) : null;

    public ITemplate<HexViewItem>? GetHexViewItemForEffectByPriority(EffectTypes type, out bool isUi)
    {
        isUi = Ui3dPriority ? !EffectItems.ContainsKey(type) : EffectItemUis.ContainsKey(type);
        return isUi ? GetHexViewItemUiForEffect(type) : GetHexViewItem3dForEffect(type);
    }
}
