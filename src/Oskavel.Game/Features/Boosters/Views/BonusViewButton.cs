/*
 * Shows a gift button while at least one active booster with a UI has been used, and opens a popup
 * that lists those boosters. Waking finds the BoosterManager and subscribes to additions, to
 * clearing and to the shared visibility flag. Each of these events, like enabling, runs
 * UpdateState, which filters the boosters again, switches VisualRoot, picks the icon and hands the
 * count to ShowCount for a subclass to display. UpdateState needs both the nodes from Build and
 * the manager from OnWake.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.MovingPoints;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.StartLevel;
using R3;

namespace Oskavel.Game.Features.Boosters.Views;

/// <summary>Opens the list of the active boosters. It is hidden while there is nothing to list.</summary>
public class BonusViewButton : UIElementBase, IUITarget
{
    public const string TargetId = "BonusViewButton";

    protected const float Side = 76;

    private readonly StartLevelRulesConfig _rules = ConfigAssets.Get<StartLevelRulesConfig>();
    private Button _button = null!;
    private Image _icon = null!;

    protected UiNode VisualRoot { get; private set; } = null!;

    protected BoosterManager BoosterManager { get; private set; } = null!;

    /// <summary>
    /// The filter runs again on each enumeration, so UpdateState and OpenList both see the boosters
    /// as they are at that moment.
    /// </summary>
    private IEnumerable<BaseBoosterHandler> Listed => BoosterManager.ActiveBoosters.Values.Where(static booster => booster is { HasUi: true, UsedCount: > 0 });

    public string GetTargetId() => TargetId;

    public Vector3 GetButtonUiWorldPos() => _button.Node.Position;

    public UiNode GetRectTransform() => _button.Node;

    protected override void Build(UiNode root)
    {
        root.SizeDelta = new Vector2(Side);
        // A sibling of Visual and not its child, so it stays active while UpdateState hides the
        // button.
        root.AddChild("Arrival").Fill().Add(new MovingPointsTarget { MovingPointType = MovingPointTypes.Bonus });
        VisualRoot = root.AddChild("Visual").Fill();
        _button = VisualRoot.AddIconButton("gift", OpenList, Theme.Current.QuietButton with { Size = new Vector2(Side), IconSize = 46 });
        _button.Object.Name = "Boosters";
        _button.Node.Fill();
        // The lookup goes by position alone, so it is done here, before a subclass can add more
        // children to the button.
        _icon = _button.Object.GetAllInChildren<Image>()[^1];
    }

    protected override void OnWake()
    {
        base.OnWake();
        BoosterManager = Runtime.Current.World.Require<BoosterManager>();
        _uiManager!.RegisterUiTarget(this);
        BoosterManager.OnBoosterAdded().Subscribe(_ => UpdateState()).AddTo(_compositeDisposable);
        BoosterManager.ActiveBoosters.Cleared.Subscribe(_ => UpdateState()).AddTo(_compositeDisposable);
        _uiManager.BonusViewIsVisible.Subscribe(_ => UpdateState()).AddTo(_compositeDisposable);
    }

    protected override void OnEnable() => UpdateState();

    protected override void OnDestroy()
    {
        _uiManager?.UnregisterUiTarget(this);
        base.OnDestroy();
    }

    /// <summary>Called whenever the boosters or the visibility may have changed.</summary>
    protected virtual void ShowCount(int count)
    {
    }

    private void UpdateState()
    {
        List<BaseBoosterHandler> listed = [.. Listed];
        VisualRoot.SetActive(listed.Count > 0 && _uiManager!.BonusViewIsVisible.Value);
        ShowIcon(listed);
        // Comes after SetActive because an override may read whether VisualRoot is active.
        ShowCount(listed.Count);
    }

    /// <summary>Where there is nothing but a rule that makes the level harder, that is no gift.</summary>
    private void ShowIcon(List<BaseBoosterHandler> listed)
    {
        // Only a single listed booster can replace the gift: with two rules listed, or one booster
        // without a rule icon, this is null.
        string? rule = listed is [var only] ? _rules.GetRuleIcon(only.BonusType)?.RuleIcon : null;
        _icon.Sprite = Sprites.Get(rule ?? "gift");
        _icon.Color = _icon.Sprite.IsPlain ? Theme.Current.QuietButton.Text.Color : Color.White;
    }

    private void OpenList()
    {
        // A map made at the tap: boosters added later do not enter the open popup.
        ReactiveMap<int, BaseBoosterHandler> listed = new();
        foreach (BaseBoosterHandler booster in Listed)
            listed.Add(booster.Id, booster);
        Runtime.Current.World.Require<PopupManager>().Open<BonusViewPopupBase, IReadOnlyReactiveMap<int, BaseBoosterHandler>>(listed);
    }
}
