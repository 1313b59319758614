using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using R3;

namespace Oskavel.Game.Features.Skills;

/// <summary>The skills that the player has in the running level. Each stands on an object below this one.</summary>
public sealed class SkillsManager : Component, IAnalyticsContextSource
{
    private readonly EventStream<SkillTypes> _onSkillUsed = new();

    public SkillsManagerConfig Config { get; } = new();

    /// <summary>While it is false, the perks of the skills don't exist.</summary>
    public bool IsEnabled() => false;

    public Observable<SkillTypes> OnSkillUsedAsObservable() => _onSkillUsed;

    /// <summary>Null while the player doesn't have it.</summary>
    public SkillBase? GetSkill(SkillTypes type) =>
        Object.GetAllInChildren<SkillBase>().Find(skill => skill.GetSkillType() == type);

    /// <param name="source">The publisher's number for where they come from.</param>
    public void AddCharges(GameResourceTypes skillResourceType, int amount, int source)
    {
        GameModel.SetGameResourceParam(skillResourceType, GameModel.GetGameResourceParam(skillResourceType, 0).Value + amount);
        AnalyticsManager.Instance.TrackBoosterObtained(source, skillResourceType.ToString());
    }

    /// <summary>The skill that a progress unlock opens.</summary>
    public bool TryGetSkillTypeByUnlockKey(string key, out SkillTypes type)
    {
        type = default;
        return false;
    }

    public void Describe(AnalyticsManager.Context context)
    {
        context.EraserChargesCount = GameModel.GetGameResourceParam(GameResourceTypes.EraserBooster, 0).Value;
        context.HintChargesCount = GameModel.GetGameResourceParam(GameResourceTypes.HintBooster, 0).Value;
        context.StashChargesCount = GameModel.GetGameResourceParam(GameResourceTypes.StashBooster, 0).Value;
        context.ChamChargesCount = GameModel.GetGameResourceParam(GameResourceTypes.ChameleonBooster, 0).Value;
    }
}
