using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.PublisherSdk.CrossPromotion;

/// <summary>
/// The promotion's place in the HUD. It shows the slot only to a player who has been asked to rate the game, and only after a
/// moment without a popup.
/// </summary>
public sealed class CrossPromoWrapper : Component
{
    public static readonly Template<CrossPromoWrapper> Template = NodeTemplate.Of("Cross-promotion", Build);

    private CrossPromo _crossPromo = null!;
    private IDisposable? _popups;
    private IDisposable? _waiting;

    protected override void OnEnable()
    {
        Hide();
        if (Runtime.Current.World.Find<PopupManager>() is { } popups)
            _popups = popups.OpenedPopupsCount.Subscribe(Follow);
        else
            Follow(openPopups: 0);
    }

    protected override void OnDisable()
    {
        _popups?.Dispose();
        Hide();
    }

    private static CrossPromoWrapper Build(UiNode root)
    {
        root.SizeDelta = new Vector2(176);
        CrossPromo slot = CrossPromo.AddTo(root);
        return root.Add<CrossPromoWrapper>(wrapper => wrapper._crossPromo = slot);
    }

    private void Follow(int openPopups)
    {
        Hide();
        if (openPopups < 1 && Quendle.gameConfig.quenPromoEnabled != 0 && Quendle.IsRateAppPopupShown())
            _waiting = Runtime.Current.Timers.After(Quendle.gameConfig.quenPromoIdleTimeSecond, Show);
    }

    private void Show()
    {
        _crossPromo.Object.SetActive(true);
        _crossPromo.Show();
    }

    private void Hide()
    {
        _waiting?.Dispose();
        _crossPromo.Hide();
        _crossPromo.Object.SetActive(false);
    }
}
