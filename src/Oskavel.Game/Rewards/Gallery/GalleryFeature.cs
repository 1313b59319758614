using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Features;

namespace Oskavel.Game.Rewards.Gallery;

/// <summary>The collectable things, and the rooms in which their previews are drawn.</summary>
public sealed class GalleryFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<AdvancedGalleryManager>];
}
