/*
 * Holds a tree of nodes and two reactive values, the selected node and whether the menu is open,
 * which the views, the heading and the panel follow. On waking it makes the root's view and
 * connects the input. On start the pages fill the tree, and only then is the remembered node
 * looked up by its path. GetNode makes nodes and views on demand, so pages can build in any folder
 * without preparing it. On destruction the input, the subscriptions and the pages are released.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Input;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Monetization;
using Oskavel.Game.PublisherSdk;
using R3;

namespace Oskavel.Game.DevTools.Menu;

/// <summary>
/// The developer menu: a tree of folders that the pages fill, one folder shown at a time. Its handle and the key ` open and close
/// it, F1 opens it, and Escape goes up.
/// </summary>
public sealed partial class DevMenu : Component, ITakesBackKey
{
    /// <summary>
    /// Also the stored path when the root is selected, and the prefix that GetFullNodesPath cuts
    /// off.
    /// </summary>
    private const string MainNodeName = "Root";
    private const string SelectedNodeKey = "SelectedNode";

    /// <summary>
    /// Shared with the node views, which put their subscriptions here too.
    /// </summary>
    private readonly CompositeDisposable _compositeDisposable = new();
    /// <summary>
    /// Pages whose Init succeeded. Only these are asked for content and disposed with the menu.
    /// </summary>
    private readonly List<DevMenuContent> _externalDevMenuContent = [];
    private readonly DevMenuNode _rootNode = new(MainNodeName, null);
    private readonly ReactiveValue<DevMenuNode> _selectedNode;
    private readonly ReactiveValue<bool> _contentIsVisible = new();
    private readonly IEnumerable<DevMenuContent> _pages;

    private DevMenu(IEnumerable<DevMenuContent> pages) => (_pages, _selectedNode) = (pages, new(_rootNode));

    /// <summary>The node whose view is shown while the menu is open.</summary>
    public ReadOnlyReactiveValue<DevMenuNode> SelectedNode => _selectedNode;

    /// <summary>True while the menu is open.</summary>
    public ReadOnlyReactiveValue<bool> ContentIsVisible => _contentIsVisible;

    private static Preferences Store => Runtime.Current.Preferences;

    public void SetContentIsVisible(bool isVisible) => _contentIsVisible.Value = isVisible;

    public void ToggleContent() => SetContentIsVisible(!_contentIsVisible.Value);

    /// <summary>Shows a node and remembers it for the next start. Null is ignored.</summary>
    public void SelectNode(DevMenuNode? node)
    {
        if (node == null)
            return;
        _selectedNode.Value = node;
        Store.SetText(SelectedNodeKey, GetFullNodesPath(node));
    }

    /// <summary>
    /// At the root the parent is null, which SelectNode ignores.
    /// </summary>
    public void MoveUp() => SelectNode(_selectedNode.Value.Parent);

    /// <summary>The node of a tab path, with its view. What is missing on the way is created; a blank path is the root.</summary>
    public DevMenuNode GetNode(string fullPath)
    {
        // Without the trim, "Game/" would split into "Game" and a blank rest, the lookup would
        // return null, and the caller would get the root.
        DevMenuNode node = _rootNode.FindChildRelativeNode(fullPath.TrimEnd('/'), createIfNotExists: true) ?? _rootNode;
        CreateNodeContent(node);
        return node;
    }

    bool ITakesBackKey.TakeBackKey()
    {
        // A closed menu leaves the key alone. An open one takes it even when it only ends typing.
        if (!_contentIsVisible.Value)
            return false;
        if (!Runtime.Current.Input.IsTextWanted) // There the key only ends the typing.
            OnBackEsc();
        return true;
    }

    protected override void OnWake()
    {
        // Comes before the pages, because the root's view adds a folder button for each child that
        // is added later.
        CreateNodeContent(_rootNode);
        Runtime.Current.World.Find<InputManager>()?.OnDevMenuAsObservable().Subscribe(_ => OnDevMenu()).AddTo(_compositeDisposable);
        Runtime.Current.Input.KeyChanged += OnDevInput;
    }

    protected override void OnStart()
    {
        // Must come before the lookup, which creates nothing: a path whose page no longer adds its
        // node finds null, and the root stays selected.
        AddContent();
        string path = Store.GetText(SelectedNodeKey);
        if (_rootNode.FindChildRelativeNode(path, createIfNotExists: false) is { } remembered)
        {
            Log.Info($"Selected Prev!! : {path}");
            SelectNode(remembered);
        }

        _selectedNode.Subscribe(_ => ShowPath(_selectedNode.Value)).AddTo(_compositeDisposable);
        _contentIsVisible.Subscribe(isVisible =>
        {
            ShowPanel(isVisible);
            if (isVisible)
                OnShow();
        }).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy()
    {
        // A plain event, which the disposable does not cover.
        Runtime.Current.Input.KeyChanged -= OnDevInput;
        _compositeDisposable.Dispose();
        foreach (DevMenuContent page in _externalDevMenuContent)
            page.Dispose();
    }

    private void OnDevMenu()
    {
        GameDebug.Log("OnDevMenu handled");
        ToggleContent();
    }

    private void OnDevInput(KeyEvent key)
    {
        // F1 only opens, so pressing it again changes nothing.
        if (key is { Key: Key.F1, IsDown: true })
            SetContentIsVisible(true);
    }

    private void OnBackEsc()
    {
        // From "A/B" the first press shows A, the second the root, and the third closes the menu.
        if (_selectedNode.Value == _rootNode)
            SetContentIsVisible(false);
        else
            MoveUp();
    }

    private void AddContent()
    {
        // All pages are initialised before the first is built. Distinct keeps a page that is
        // listed twice from being built twice.
        foreach (DevMenuContent page in _pages.Distinct())
        {
            if (Try(page, () => page.Init(this)))
                _externalDevMenuContent.Add(page);
        }

        // The sort is stable, so pages of equal order keep their sequence. One that throws here
        // keeps the widgets it has already made and is still disposed later.
        foreach (DevMenuContent page in _externalDevMenuContent.OrderBy(page => page.SortingOrder))
            Try(page, page.AddContent);

        AddAdsSwitch();
        CreateButton("Reset Progress", ResetProgress, "");
        // GetNode adds the folder if no page did. The tint needs the folder button, which the
        // root's view supplies.
        GetNode("Features").SetButtonColor(new Color(0, 1, 0));
        GetNode("Game").SetButtonColor(new Color(0, 1, 1));
    }

    /// <summary>
    /// Runs one step of a page and returns false if it throws, so that the other pages still get
    /// their turn. A later failure replaces the message of an earlier one, but the log keeps both.
    /// </summary>
    private bool Try(DevMenuContent page, Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception error)
        {
            Log.Exception(error);
            ShowMessage($"{page.GetType().Name} could not be built: {error.Message}");
            return false;
        }
    }

    // The stored mode is read at the next start.
    private void AddAdsSwitch()
    {
        const string Key = GameKeys.Monetization.AdsMode;
        // The switch is inverted: on stores Off, off stores Full. A stored mode other than Off
        // shows as switched off.
        bool isOff = GameModel.GetIntParam(Key, (int)AdsModes.Full).Value == (int)AdsModes.Off;
        CreateSwitch("Disable ADs", isOff, isOn => GameModel.SetIntParam(Key, (int)(isOn ? AdsModes.Off : AdsModes.Full)), "Creatives");
    }

    private static void ResetProgress()
    {
        SaveManager? saves = Runtime.Current.World.Find<SaveManager>();
        saves?.SaveBlocked = true;
        saves?.FinishWriting(); // A save that is still being written would be stored after the reset.
        // Clears the whole store, including the remembered node of this menu.
        Store.DeleteAll();
        Runtime.Current.Events.RequestQuit();
    }

    private void CreateNodeContent(DevMenuNode node)
    {
        // Climbs from the node to the root and makes the views that are missing. For a new "A/B",
        // B's view comes first, and A's view then finds B among its children and adds its button.
        for (DevMenuNode? at = node; at != null; at = at.Parent)
        {
            if (at.Content != null)
                continue;
            DevNodeContent content = DevNodeContent.Create(_devNodesContentRoot, at.Name);
            at.SetContent(content);
            content.Init(this, at, _compositeDisposable);
        }
    }

    /// <summary>
    /// "Root/Game/Levels" loses its first five characters and becomes "Game/Levels". The root gives
    /// "Root", which the lookup matches by name.
    /// </summary>
    private static string GetFullNodesPath(DevMenuNode fromNode) =>
        fromNode.Parent == null ? fromNode.Name : fromNode.GetPath()[(MainNodeName.Length + 1)..];

    /// <summary>
    /// Runs at each opening, so the line shows the level that is running then. TrimEnd drops the
    /// space left when the session has no value under the key.
    /// </summary>
    private void OnShow()
    {
        string segment = QuendleExt.IsQuendleEnabled ? $"{QuendleExt.GetRuntimeSegment()}" : "-";
        string level = "";
        if (Runtime.Current.World.Find<GameManager>()?.Session.Value is { } session)
            level = $" Level ID:{session.Id} {session.GetCustomData().GetValueOrDefault(GameManager.PredefineKey)}".TrimEnd();
        _buildInfoLabel.Text = $"{Version.GetInfoString(full: false)} s:{segment}{level}";
        Log.Warning($"Runtime info: {Json.Write(Quendle.runtimeInfo)}");
    }
}
