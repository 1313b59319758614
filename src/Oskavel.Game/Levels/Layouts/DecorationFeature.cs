using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Features;

namespace Oskavel.Game.Levels.Layouts;

/// <summary>Tiles that lie on the board when a level begins.</summary>
public sealed class DecorationFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<LevelDecorationManager>];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new LevelDecorationDevMenuContent()];
}
