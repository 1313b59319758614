using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.MovingPoints;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Features.Boosters.Views;

/// <summary>Opens the list of the active boosters. It is hidden while there is nothing to list.</summary>
public class BonusViewButton : UIElementBase, IUITarget
{
    public const string TargetId = "BonusViewButton";

    protected const float Side = 76;

    private Button _button = null!;

    protected UiNode VisualRoot { get; private set; } = null!;

    protected BoosterManager BoosterManager { get; private set; } = null!;

    private IEnumerable<BaseBoosterHandler> Listed => BoosterManager.ActiveBoosters.Values.Where(static booster => booster is { HasUi: true, UsedCount: > 0 });

    public string GetTargetId() => TargetId;

    public Vector3 GetButtonUiWorldPos() => _button.Node.Position;

    public UiNode GetRectTransform() => _button.Node;

    protected override void Build(UiNode root)
    {
        root.SizeDelta = new Vector2(Side);
        root.AddChild("Arrival").Fill().Add(new MovingPointsTarget { MovingPointType = MovingPointTypes.Bonus });
        VisualRoot = root.AddChild("Visual").Fill();
        _button = VisualRoot.AddIconButton("gift", OpenList, Theme.Current.QuietButton with { Size = new Vector2(Side), IconSize = 46 });
        _button.Object.Name = "Boosters";
        _button.Node.Fill();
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
        int count = Listed.Count();
        VisualRoot.SetActive(count > 0 && _uiManager!.BonusViewIsVisible.Value);
        ShowCount(count);
    }

    private void OpenList()
    {
        ReactiveMap<int, BaseBoosterHandler> listed = new();
        foreach (BaseBoosterHandler booster in Listed)
            listed.Add(booster.Id, booster);
        Runtime.Current.World.Require<PopupManager>().Open<BonusViewPopupBase, IReadOnlyReactiveMap<int, BaseBoosterHandler>>(listed);
    }
}
