using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;

namespace Oskavel.Game.Features.Skills;

/// <summary>Skills, boosters, bonuses and perks.</summary>
public sealed class SkillsFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers =>
    [
        ManagerObject.Of<SkillsManager>,
    ];
}
