namespace Oskavel.Game.Ui.Framework.Tooltips;

/// <summary>What a tooltip on the board or on the hand describes.</summary>
public enum TooltipType
{
    None = 0,
    Production = 1,
    Unique = 2,
    SuperTileNotFinished = 3,
    SuperTileFinished = 4,
    SuperTileEmpty = 5,
    BonusTile = 6,
    Mystic = 7,
    Supplies = 8,
    Chameleon = 9,
    BoardEffect = 10,
    NavMeshQuestActor = 11,
    NavMeshQuestTarget = 12,
    NavMeshQuestBlockedPath = 13,
    BoardEffectFlagTurn = 14,
    BoardEffectFlagKey = 15,
    BoardEffectKey = 16,

    /// <summary>A place of a blueprint under clouds.</summary>
    SuperTileLocked = 17,
}
