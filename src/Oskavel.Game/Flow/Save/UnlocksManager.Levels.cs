using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.Talents;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Flow.Save;

// Main levels count from 0, so winning one brings the progress to its number plus 1, which is also the next level. Only main
// levels open anything.
public sealed partial class UnlocksManager
{
    /// <summary>Whether completing the level opens a biome that no main level before had.</summary>
    public bool TryGetLevelBiomeUnlock(LevelTypes levelType, int levelId, out BiomeTypes biome)
    {
        biome = default;
        if (levelType != LevelTypes.Main || levelId < 0)
            return false;

        BiomeTypes next = BiomeOf(levelId + 1);
        for (int id = levelId; id >= 0; id--)
        {
            if (BiomeOf(id) == next)
                return false;
        }

        biome = next;
        return true;
    }

    /// <summary>The covers of the next level that no level of its biome had before.</summary>
    public List<CoverTypes> GetLevelCoverTypeUnlocks(LevelTypes levelType, int levelId)
    {
        if (levelType != LevelTypes.Main)
            return [];

        BiomeTypes biome = BiomeOf(levelId + 1);
        List<CoverTypes> covers = [.. CoversOf(levelId + 1).Distinct()];
        for (int id = levelId; id >= 0 && covers.Count > 0; id--)
        {
            if (BiomeOf(id) == biome)
                covers.RemoveAll(CoversOf(id).Contains);
        }

        return covers;
    }

    /// <summary>The unlock keys that completing the level opens.</summary>
    public IEnumerable<string> GetLevelUnlockKeys(LevelTypes levelType, int levelId) => levelType == LevelTypes.Main
        ? Config.GetUnlocks().Where(unlocks => unlocks.Progress == levelId + 1).SelectMany(unlocks => unlocks.Keys)
        : [];

    public List<PerkTypes> GetLevelPerkUnlocks(LevelTypes levelType, int levelId)
    {
        List<PerkTypes> perks = [];
        foreach (string key in GetLevelUnlockKeys(levelType, levelId))
        {
            if (_perkManager.TryGetPerkTypeByUnlockKey(key, out PerkTypes perk))
                perks.Add(perk);
        }

        return perks;
    }

    public List<SkillTypes> GetLevelSkillUnlocks(LevelTypes levelType, int levelId)
    {
        List<SkillTypes> skills = [];
        foreach (string key in GetLevelUnlockKeys(levelType, levelId))
        {
            if (_skillsManager.TryGetSkillTypeByUnlockKey(key, out SkillTypes skill))
                skills.Add(skill);
        }

        return skills;
    }

    /// <summary>The kinds among <see cref="GetLevelUnlocks"/>, in its order.</summary>
    public List<UnlockType> GetLevelUnlockTypes(LevelTypes levelType, int levelId) =>
        [.. GetLevelUnlocks(levelType, levelId).Select(unlock => unlock.GetUnlockType()).Distinct()];

    /// <summary>All that completing the level opens. In a new biome every cover is new, so they are not listed.</summary>
    public List<BaseUnlock> GetLevelUnlocks(LevelTypes levelType, int levelId)
    {
        List<BaseUnlock> unlocks = [];
        bool isNewBiome = TryGetLevelBiomeUnlock(levelType, levelId, out BiomeTypes biome);
        if (!isNewBiome && GetLevelCoverTypeUnlocks(levelType, levelId) is { Count: > 0 } covers)
            unlocks.Add(new CoverTypeUnlock(covers, BiomeOf(levelId + 1)));
        unlocks.AddRange(GetLevelPerkUnlocks(levelType, levelId).Select(perk => new PerkUnlock(perk)));
        unlocks.AddRange(GetLevelSkillUnlocks(levelType, levelId).Select(skill => new SkillUnlock(skill)));
        unlocks.AddRange(_unlockSources.SelectMany(source => source.GetLevelUnlocks(levelType, levelId)));
        if (isNewBiome)
            unlocks.Add(new BiomeUnlock(biome));
        return unlocks;
    }

    private BiomeTypes BiomeOf(int mainLevelId) => _levelsManager.Config.GetLevelBiomeType(LevelTypes.Main, mainLevelId);

    private IEnumerable<CoverTypes> CoversOf(int mainLevelId) =>
        _levelsManager.GetOrCreateLevel(LevelTypes.Main, mainLevelId)?.Data.GenRule.TypesWeights.Select(weighted => weighted.CoverType) ?? [];
}
