using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Skills.Boosters;

namespace Oskavel.Game.Features.Skills;

/// <summary>Skills, boosters, bonuses and perks.</summary>
public sealed class SkillsFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers =>
    [
        ManagerObject.Of<SkillsManager>,
        ManagerObject.Of<BoosterManager>,
    ];
}
