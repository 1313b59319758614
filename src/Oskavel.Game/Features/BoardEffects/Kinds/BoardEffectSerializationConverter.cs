/*
 * Turns saved effects into objects by mapping the "Type" text to a class. Create reads nothing but
 * that text, and the effect it returns still has its default values.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>Reads each effect as the kind that its "Type" names.</summary>
public sealed class BoardEffectSerializationConverter : KindConverter<EffectBase>
{
    protected override EffectBase Create(JObject members)
    {
        string text = (string?)members["Type"] ?? "";
        // An unknown name stops here, and case matters. Digits parse even when no kind has that
        // number, so "42" gets as far as the last case of the switch, which rejects it.
        if (!Enum.TryParse(text, out EffectTypes type))
            throw new JsonSerializationException($"EffectType '{text}' cast to enum error");

        // A new kind needs a case here, or its records can't be read.
        return type switch
        {
            EffectTypes.MultiplyAll => new MultiplyAllEffect(),
            EffectTypes.TilesAdd => new TilesAddEffect(),
            EffectTypes.SoftAdd => new SoftAddEffect(),
            EffectTypes.ScoreAdd => new ScoreAddEffect(),
            EffectTypes.LockWithTurns => new LockWithTurnsEffect(),
            EffectTypes.TileCopy => new TileCopyEffect(),
            EffectTypes.CoverTypeAdd => new CoverTypeAddEffect(),
            EffectTypes.BoundBlock => new BoundBlockEffect(),
            EffectTypes.LockWithKeys => new LockWithKeysEffect(),
            EffectTypes.KeysForLocks => new KeysForLocksEffect(),
            EffectTypes.FlagForLocks => new FlagForLocksEffect(),
            EffectTypes.FlagForLocksTurn => new FlagForLocksTurnEffect(),
            EffectTypes.HardAdd => new HardAddEffect(),
            _ => throw new JsonSerializationException($"EffectType '{(int)type}' is not supported."),
        };
    }
}
