/*
 * Names the kinds of effects for saved records, for the converter that reads them and for grouping
 * rewards. Renaming a member makes records with the old name unreadable.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>The kinds of board effects. Records hold the name.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum EffectTypes
{
    MultiplyAll = 0,
    TilesAdd = 1,
    SoftAdd = 2,
    ScoreAdd = 3,
    LockWithTurns = 4,
    TileCopy = 5,
    CoverTypeAdd = 6,
    BoundBlock = 7,
    LockWithKeys = 8,
    KeysForLocks = 9,
    FlagForLocks = 10,
    FlagForLocksTurn = 11,
    HardAdd = 12,
}
