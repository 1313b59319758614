using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.Features;

namespace Oskavel.Game.Rewards.Chests;

/// <summary>Chests and what is in them.</summary>
public sealed class ChestsFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<ChestManager>];

    public override IReadOnlyList<ValidationBase> CreateValidations() => [new ChestValidation()];
}
