using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Core;

/// <summary>
/// A service that exists once and outlives every scene: the one in the scene, else one made from the scene's templates
/// (<see cref="PrefabsContainer"/>), else one on an object of its own.
/// </summary>
public abstract class Singleton<T> : Component
    where T : Singleton<T>, new()
{
    private static Slot Registered => Runtime.Current.Static<Slot>();

    public static T Instance
    {
        get
        {
            Slot registered = Registered;
            return registered.Instance.Alive() ? registered.Instance : registered.Instance = FindOrCreate();
        }
    }

    /// <summary>Overrides call the base first. A later duplicate is destroyed there.</summary>
    protected override void OnWake()
    {
        Slot registered = Registered;
        if (!registered.Instance.Alive())
            registered.Instance = (T)this;

        if (registered.Instance == this)
            Object.Keep();
        else
            Object.Destroy();
    }

    private static T FindOrCreate()
    {
        if (GameModel.ApplicationIsQuitting)
            Log.Error($"Trying to create instance of {typeof(T).Name} App Quiting....");

        World world = Runtime.Current.World;
        if (world.Find<T>() is { } found)
            return found;
        if (world.Find<PrefabsContainer>()?.GetPrefabOfType<T>() is { } template)
            return template.Create();
        return world.Scene.Add(typeof(T).Name).Add<T>();
    }

    private sealed class Slot
    {
        public T? Instance;
    }
}
