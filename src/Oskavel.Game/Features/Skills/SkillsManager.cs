using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Features.Skills;

/// <summary>The skills that the player has in the running level. Each stands on an object below this one.</summary>
public sealed class SkillsManager : Component
{
    /// <summary>None while the player doesn't have it.</summary>
    public SkillBase? GetSkill(SkillTypes type) =>
        Object.GetAllInChildren<SkillBase>().Find(skill => skill.GetSkillType() == type);
}
