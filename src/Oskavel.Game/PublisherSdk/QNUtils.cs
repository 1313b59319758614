using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.PublisherSdk;

/// <summary>What the SDK's components share.</summary>
public static class QNUtils
{
    /// <summary>Lays a canvas above all of the game's.</summary>
    public static void SetupCanvas(Canvas? canvas) => canvas?.Order = QNManager.Instance.Config.canvasSortingOrder;

    /// <summary>The first component of a type on a root object, in the scene or among the objects that outlive it.</summary>
    public static T? FindComponentOnRootObjects<T>()
        where T : class
    {
        World world = Runtime.Current.World;
        return world.Scene.Roots.Concat(world.Kept.Roots).Select(static root => root.Get<T>()).FirstOrDefault(static found => found != null);
    }

    public static QNStore GetQNStore() => QNStore.Google;
}
