/*
 * Offers a new endless land beside the list of saved ones, or a card with the unlock requirement
 * while the mode is locked. Build makes both faces and OnStart ties them to LocationsManager. Rows
 * exist only between activation and deactivation: OnActivate makes one per save, and OnDeactivate
 * destroys them. In between, added endless saves get rows of their own and a cleared collection
 * empties the list, while a confirmed deletion removes the save and its row in two separate steps.
 */
using System.Globalization;
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.ViewManager;
using Oskavel.Game.Ui.Screens.MainMenu;
using R3;

namespace Oskavel.Game.Ui.Screens.Lands;

/// <summary>The player's endless lands: begin a new one, go on with one of those that are saved, or give one up.</summary>
public sealed class LocationsWindow : MainMenuWindow
{
    /// <summary>
    /// The rows now shown. AddItem, RemoveItem and ClearItems change this list together with the
    /// nodes under _itemsRoot, so rows should come and go only through them.
    /// </summary>
    private readonly List<LocationsPopupItem> _items = [];
    [Peer] private PopupManager _popupManager = null!;
    private UnlocksManager _unlocksManager = null!;
    private LocationsManager _locationsManager = null!;
    private UiNode _itemsRoot = null!;
    private UiNode _lockedRoot = null!;
    private UiNode _unlockedRoot = null!;
    private Label _unlockReqLabel = null!;
    private Label _descriptionEmptyRoot = null!;
    private Label _descriptionTapRoot = null!;

    public override MainMenuStates GetWindowType() => MainMenuStates.Endless;

    public override void OnCreated()
    {
        base.OnCreated();
        _unlocksManager = Runtime.Current.World.Require<UnlocksManager>();
        _locationsManager = Runtime.Current.World.Require<LocationsManager>();
    }

    /// <summary>Asks first. Only the button that says so deletes; every other way out keeps the land.</summary>
    public void OnDeletePressed(LocationsPopupItem item) => TaskUtils.AvoidUnobserved(AskAndDelete(item));

    protected override void Build(UiNode root)
    {
        root.Fill();
        AddBackdrop(root);
        UiNode content = root.AddChild("Content").Fill(new Insets(20, 136, 20, 100));
        _lockedRoot = content.AddChild("Locked").Fill();
        AddLock(_lockedRoot);
        _unlockedRoot = content.AddChild("Lands").Fill();
        UiNode start = _unlockedRoot.AddPanel(name: "Choice").Node;
        StartEndlessPanel.AddTo(start);
        UiNode saves = _unlockedRoot.AddPanel(name: "Saved lands").Node;
        AddSaves(saves);
        // With 1200 units of width on a wide screen, the choice takes 520, the gap 20 and the
        // saves the other 660.
        _unlockedRoot.Add(new SideBySide { First = start, Second = saves, FirstSize = new Vector2(520, 484), HeaderHeight = 100 });
    }

    protected override void OnStart()
    {
        // Saves that arrive while IsOn is false are skipped, because OnActivate reads the whole
        // collection again; a row made here as well would then show twice.
        _locationsManager.Saves.Added
            .Where(save => IsOn && save.Value.LevelType == LevelTypes.Endless)
            .Subscribe(save => AddItem(save.Value))
            .AddTo(_compositeDisposable);
        _locationsManager.Saves.Cleared.Subscribe(_ => ClearItems()).AddTo(_compositeDisposable);
        _locationsManager.IsUnlocked.Subscribe(isUnlocked =>
        {
            _lockedRoot.SetActive(!isUnlocked);
            _unlockedRoot.SetActive(isUnlocked);
        }).AddTo(_compositeDisposable);
        // Read once at the start, so the number does not follow later progress. The invariant
        // culture keeps its format the same on each device.
        _unlockReqLabel.Text = Localization.LocalizeCode(
            "endless_unlock_requirements", _unlocksManager.GetProgressToUnlock("EndlessMode").ToString(CultureInfo.InvariantCulture));
        _locationsManager.Saves.CountChanged.Subscribe(_ => ShowHints()).AddTo(_compositeDisposable);
        // Sets the hints for the saves that are already there, without waiting for the count to
        // change.
        ShowHints();
    }

    protected override void OnActivate()
    {
        // Rows are made from the latest save to the oldest.
        foreach (SessionInfo save in _locationsManager.Saves.OrderByDescending(save => save.SaveTime))
            AddItem(save);
        _locationsManager.OnViewActivated();
    }

    protected override void OnDeactivate() => ClearItems();

    /// <summary>
    /// No saves show the hint for an empty list, one save shows the hint to tap it, and from two on
    /// both are hidden.
    /// </summary>
    private void ShowHints()
    {
        int count = _locationsManager.Saves.Count;
        _descriptionEmptyRoot.Object.SetActive(count == 0);
        _descriptionTapRoot.Object.SetActive(count == 1);
    }

    private void AddItem(SessionInfo save)
    {
        LocationsPopupItem item = LocationsPopupItem.Template.Create(_itemsRoot);
        item.Init(this, save);
        _items.Add(item);
    }

    private void RemoveItem(LocationsPopupItem item)
    {
        _items.Remove(item);
        item.Object.Destroy();
    }

    private void ClearItems()
    {
        foreach (LocationsPopupItem item in _items)
            item.Object.Destroy();
        // Emptied after the loop, since a list must not change while it is enumerated.
        _items.Clear();
    }

    /// <summary>
    /// The land is kept if no popup could be opened, if the answer is no, or if the row was
    /// destroyed while the question was open, as happens when the window is deactivated meanwhile.
    /// </summary>
    private async Task AskAndDelete(LocationsPopupItem item)
    {
        IContext<bool>? question = _popupManager.OpenWithDataAndResult<ConfirmPopup, ConfirmPopupArgs, bool>(new ConfirmPopupArgs
        {
            IsCancelable = true,
            GivesUpLand = true,
            TittleText = Localization.LocalizeCode("save_del_tittle"),
            MessageText = Localization.LocalizeCode("save_del_message"),
            OkButtonText = Localization.LocalizeCode("delete"),
            CancelButtonText = Localization.LocalizeCode("cancel"),
        })?.AsOverlay();
        if (question == null || !await question.WaitForResult() || !item.Alive())
            return;

        // OnStart watches additions and clearing but no single removal, so the row has to be taken
        // away by hand after its save.
        _locationsManager.DeleteSave(item.SessionInfo);
        RemoveItem(item);
    }

    private void AddLock(UiNode root)
    {
        UiNode card = root.AddPanel(name: "Locked card").Node;
        // The width stays at 520; the fitter leaves it alone and takes care of the height, which
        // starts at zero.
        card.SizeDelta = new Vector2(520, 0);
        card.Add(new ColumnLayout { Spacing = 22, Padding = new Insets(36), Align = Align.Top });
        card.Add<ContentFitter>(fitter => fitter.FitsWidth = false);
        card.AddIcon("lock", 72, Theme.Current.Small.Color);
        _unlockReqLabel = card.AddText("", Theme.Current.Heading);
        card.AddButton(
            Localization.LocalizeCode("to_the_map"), () => _mainMenuManager.SetState(MainMenuStates.Map),
            Theme.Current.Button with { Size = new Vector2(360, 84) }, "map");
    }

    private void AddSaves(UiNode panel)
    {
        ScrollView list = panel.AddList(12, new Insets(0, 4));
        list.Node.Fill(new Insets(16));
        _itemsRoot = list.Content!;
        _descriptionEmptyRoot = AddHint(panel, Align.Center, "endless_no_lands");
        _descriptionTapRoot = AddHint(panel, Align.Bottom, "endless_tap_land");
    }

    private static Label AddHint(UiNode panel, Align place, string code)
    {
        Label hint = panel.AddText(Localization.LocalizeCode(code));
        hint.Node.At(place, new Vector2(360, 90), new Vector2(0, place == Align.Bottom ? 16 : 0));
        return hint;
    }
}
