using Oskavel.Engine.App;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using R3;

namespace Oskavel.Game.DevTools.Menu;

/// <summary>
/// A page of the developer menu. It lies in its feature's folder and is listed in <c>Feature.CreateDevPages</c>. It is built once,
/// after the managers have started, with the builders of <see cref="DevMenu"/>. One that throws is logged and the others are built.
/// </summary>
public abstract class DevMenuContent : IDisposable
{
    /// <summary>Subscriptions that live as long as the menu.</summary>
    protected readonly CompositeDisposable _compositeDisposable = new();

    protected DevMenu _devMenu = null!;

    /// <summary>Lower ones are built first; equal ones in the order of the features.</summary>
    public virtual int SortingOrder => 0;

    public void Init(DevMenu devMenu)
    {
        _devMenu = devMenu;
        OnInit();
    }

    /// <summary>Builds the page's widgets.</summary>
    public abstract void AddContent();

    public virtual void Dispose() => _compositeDisposable.Dispose();

    /// <summary>Finds what the page needs in the scene. It runs before any page is built.</summary>
    protected virtual void OnInit()
    {
    }

    /// <summary>The scene's first component of a type, or null.</summary>
    protected static T? FindObjectOfType<T>(bool includeInactive = false)
        where T : class => Runtime.Current.World.Find<T>(includeInactive);

    /// <summary>The scene's component of a type that the page can't do without.</summary>
    protected static T Require<T>()
        where T : class => Runtime.Current.World.Require<T>();

    /// <summary>The manager if it is switched on. Otherwise returns null and says so in the menu.</summary>
    protected T? FindEnabled<T>()
        where T : class, IToggleManager
    {
        if (FindObjectOfType<T>() is { } manager && manager.IsEnabled())
            return manager;
        _devMenu.ShowMessage($"{typeof(T).Name} is switched off.");
        return null;
    }

    /// <summary>The running session. Without one, returns null and says so in the menu.</summary>
    protected Session? FindSession()
    {
        Session? session = FindObjectOfType<GameManager>()?.Session.Value;
        if (session == null)
            _devMenu.ShowMessage("No level is running.");
        return session;
    }

    /// <summary>Keeps what was built in the running level, for a button that leaves it.</summary>
    protected static void SaveLevel() => Require<SaveManager>().SaveProgress();

    /// <summary>Puts a tile at the head of the hand, and adds one to the tiles that are left.</summary>
    protected static void GiveTile(HexCoverData? tile) => Require<GameManager>().GiveTileToHead(tile, "");
}
