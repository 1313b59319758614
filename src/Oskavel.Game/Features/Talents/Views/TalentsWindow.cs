/*
 * Shows one item for each perk in a scrolling grid while the window is active. Build makes the
 * empty grid and attaches the resizer, which follows the item list; OnActivate creates the items
 * in sorted order, and OnDeactivate destroys them and empties the list. Perks are therefore sorted
 * anew at each activation. OnFrame sets the list's margins whenever the window crosses the narrow
 * width.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.MainMenu;

namespace Oskavel.Game.Features.Talents.Views;

/// <summary>Lists the perks: the unlocked ones in their authored order, then the others in the order in which they will open.</summary>
public sealed class TalentsWindow : MainMenuWindow
{
    /// <summary>In a narrower window the menu's header stands below the wallet.</summary>
    private const float NarrowWidth = 1100;

    private readonly ReactiveList<TalentItem> _talentItems = new();
    private PerkManager _perkManager = null!;
    private UnlocksManager _unlocksManager = null!;
    private UiNode _list = null!;
    private UiNode _container = null!;
    /// <summary>
    /// Null until the first frame has set the margins.
    /// </summary>
    private bool? _isNarrow;

    public IReadOnlyReactiveList<TalentItem> TalentItems => _talentItems;

    public override MainMenuStates GetWindowType() => MainMenuStates.Talents;

    public override void OnCreated()
    {
        base.OnCreated();
        _perkManager = Runtime.Current.World.Require<PerkManager>();
        _unlocksManager = Runtime.Current.World.Require<UnlocksManager>();
    }

    protected override void Build(UiNode root)
    {
        root.Fill();
        AddBackdrop(root);
        ScrollView list = root.AddList(padding: new Insets(0, 10));
        _list = list.Node;
        _container = list.Content!.AddChild("Talents");
        _container.Add(new GridLayout { CellSize = TalentItem.Size, Spacing = new Vector2(16, 12), Align = Align.Top });
        root.Add(new TalentsTextGroupResizer
        {
            Window = this,
            LocationsConfigs =
            [
                new(TalentItem.TextLocations.Header, root.Add(new TextAutoSize { Size = new Vec2(20, 28) })),
                new(TalentItem.TextLocations.Description, root.Add(new TextAutoSize { Size = new Vec2(16, 21) })),
                new(TalentItem.TextLocations.Effect, root.Add(new TextAutoSize { Size = new Vec2(14, 19) })),
            ],
        });
    }

    protected override void OnFrame()
    {
        bool isNarrow = ((UiNode)Object).Size.X < NarrowWidth;
        // Null equals neither true nor false, so the first frame gets past this check and sets the
        // margins. Later frames do so only on a change: a width of 1099 gives 184, and 1100
        // already gives 98.
        if (isNarrow == _isNarrow)
            return;

        _isNarrow = isNarrow;
        _list.Fill(new Insets(0, 128, 0, isNarrow ? 184 : 98));
    }

    protected override void OnActivate()
    {
        // The style is read at each activation, so items of a changed style appear the next time
        // the window is activated.
        ITemplate<TalentItem> template = _uiManager!.Config.GetUISetType() == UISetTypes.Classic
            ? new UITemplate<TalentItemClassic>()
            : new UITemplate<TalentItemContemporary>();
        // False sorts before true, so unlocked perks come first. They all get the same second key,
        // 0, and as the sort is stable they keep the order of the dictionary's values. Locked ones
        // go by rising unlock progress.
        IEnumerable<PerkBase> perks = _perkManager.Perks.Values
            .OrderBy(static perk => !perk.IsUnlocked)
            .ThenBy(perk => perk.IsUnlocked ? 0 : _unlocksManager.GetProgressToUnlock(perk.Config.UnlockKey));
        foreach (PerkBase perk in perks)
        {
            TalentItem item = template.Create(_container);
            // Init comes before Add, because Add notifies the subscribers of the list, and they
            // should receive an item that already has its perk.
            item.Init(_perkManager, perk);
            _talentItems.Add(item);
        }
    }

    protected override void OnDeactivate()
    {
        // The objects are destroyed before the list is cleared, since the list is what leads to
        // them.
        foreach (TalentItem item in _talentItems)
            item.Object.Destroy();
        _talentItems.Clear();
    }
}
