using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Features.Skills;

/// <summary>One skill of the player in the running level.</summary>
public abstract class SkillBase : Component
{
    public abstract SkillTypes GetSkillType();

    /// <summary>Uses one charge.</summary>
    public virtual void SpendSkill()
    {
    }
}
