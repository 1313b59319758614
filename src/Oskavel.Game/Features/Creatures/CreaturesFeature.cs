using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Unlocks;

namespace Oskavel.Game.Features.Creatures;

/// <summary>Animals, birds and smoke on the board. The rules call them life.</summary>
public sealed class CreaturesFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<LifeManager>];

    public override IReadOnlyList<ITemplate<BaseUnlockStateUI>> UnlockCards => [new UITemplate<LifeUnlockStateUI>()];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new LifeDevMenuContent()];
}
