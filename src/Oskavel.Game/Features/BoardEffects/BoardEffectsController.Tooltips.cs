/*
 * Answers the tooltip system for a tapped cell: whether there is something to explain, which type
 * of tooltip fits, and its text. GetTooltipText takes the type from GetTooltipType, gets a text
 * key for it from the config, and fills in numbers and names from the effects. For a locked cell
 * these come from the area's flag, which may lie on another cell of the model.
 */
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Features.BoardEffects.Views;
using Oskavel.Game.Ui.Framework.Tooltips;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>What a tap on a cell with effects says.</summary>
public sealed partial class BoardEffectsController : ITooltipSource
{
    /// <summary>The empty cell that a broken block leaves has nothing to explain.</summary>
    public bool CanShowTooltipOnGridInteraction(HexCoord gridPos) => Model.GetHex(gridPos)?.HasEffects() == true;

    /// <summary>
    /// The first match wins, so a cell with both a lock and keys is explained as a lock. A place
    /// without a cell gets the general type.
    /// </summary>
    public TooltipType GetTooltipType(HexCoord gridPos) => Model.GetHex(gridPos) switch
    {
        { } hex when HasFlagWithKeys(hex) => TooltipType.BoardEffectFlagKey,
        { } hex when HasFlagWithTurns(hex) => TooltipType.BoardEffectFlagTurn,
        { } hex when hex.HasEffect(EffectTypes.KeysForLocks) => TooltipType.BoardEffectKey,
        _ => TooltipType.BoardEffect,
    };

    /// <summary>
    /// A flag that requires 5 keys and has 2 shows "3". A lock whose area has no flag falls through
    /// to the last case and gets the bare text, since locks are sub-grouped effects.
    /// </summary>
    public string GetTooltipText(TooltipManagerConfig config, HexCoord gridPos)
    {
        string code = config.GetTextKey(GetTooltipType(gridPos));
        return Model.GetHex(gridPos) switch
        {
            { } hex when FindFlag<FlagForLocksEffect, LockWithKeysEffect>(hex) is { } flag =>
                Localization.LocalizeCode(code, $"{flag.KeysRequired - flag.KeysCollected}", GetAreaName(flag.GroupId)),
            { } hex when FindFlag<FlagForLocksTurnEffect, LockWithTurnsEffect>(hex) is { } flag =>
                Localization.LocalizeCode(code, $"{flag.Turns}", ""),
            { } hex when !hex.HasSubGroupedEffect() => EffectDescriptions.Describe(hex, heading: Localization.LocalizeCode(code)),
            _ => Localization.LocalizeCode(code),
        };
    }

    /// <summary>
    /// HasEffect is true for any one of the kinds, so a lock without the flag on its own cell is
    /// enough.
    /// </summary>
    private static bool HasFlagWithKeys(Hex hex) => hex.HasEffect(EffectTypes.LockWithKeys, EffectTypes.FlagForLocks);

    private static bool HasFlagWithTurns(Hex hex) => hex.HasEffect(EffectTypes.FlagForLocksTurn, EffectTypes.LockWithTurns);

    /// <summary>The cell's own flag, else that of the area that its lock belongs to, else null.</summary>
    private TFlag? FindFlag<TFlag, TLock>(Hex hex)
        where TFlag : class, ISubGroupedBoardEffect
        where TLock : class, ISubGroupedBoardEffect =>
        hex.GetEffect<TFlag>() ?? (hex.GetEffect<TLock>()?.GetSubGroupId() is { } area
            ? Model.Hexes.Values.SelectMany(other => other.Effects).OfType<TFlag>().FirstOrDefault(flag => flag.GetSubGroupId() == area)
            : null);

    /// <summary>
    /// The group id is cycled into the range of the list, so areas can outnumber names and share
    /// them. Without names the result is empty.
    /// </summary>
    private string GetAreaName(int groupId) => _config.MainViewConfig.LockedAreasNames is { Count: > 0 } names
        ? Localization.LocalizeCode(names[MathExt.NormalizeCycledIndex(groupId, names.Count)])
        : "";
}
