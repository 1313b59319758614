using Newtonsoft.Json.Linq;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.Features.Skills;

/// <summary>Reads each skill as the kind that its "SkillType" names. An unknown kind is read as null.</summary>
public sealed class SkillsJsonSerializationConverter : KindConverter<SkillSaveData>
{
    protected override SkillSaveData? Create(JObject members) => (SkillTypes)((int?)members["SkillType"] ?? 0) switch
    {
        SkillTypes.Eraser => new EraserSaveData(),
        SkillTypes.Stash => new StashSaveData(),
        SkillTypes.Hint => new HintSaveData(),
        SkillTypes.Chameleon => new ChameleonSkillSaveData(),
        _ => null,
    };
}
