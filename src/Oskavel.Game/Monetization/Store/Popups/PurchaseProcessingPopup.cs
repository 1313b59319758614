/*
 * Shows hopping tiles during a purchase and closes itself when no one else has closed it in time.
 * SetData stores the delay, the timer starts once opening is complete, and closing, reopening or
 * destroying the popup disposes it. Pause and focus events hide and show the tiles from OnWake
 * until OnDestroy.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Monetization.Store.Popups;

/// <summary>Covers the screen while the store works. Its data is the seconds after which it closes without an answer.</summary>
public sealed class PurchaseProcessingPopup : PopupWithData<float>
{
    private const int Tiles = 3;

    private readonly List<UiNode> _tiles = [];
    private UiNode _waitingRoot = null!;
    private float _autoCloseDelay;
    private IDisposable? _delayDisposable;

    public PurchaseProcessingPopup() => Prewarm = false;

    protected internal override bool KeepsStatusBar => true;

    protected internal override bool OutlivesLevel => true;

    public override void SetData(float data) => _autoCloseDelay = data;

    /// <summary>
    /// Hides only the tiles; the card, its texts and the running timer are not touched.
    /// </summary>
    public void HandlePause(bool isPaused) => _waitingRoot.SetActive(!isPaused);

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("purchase_processing"), width: 540, closes: false);
        // The outer node has a fixed size and stays active, so hiding the inner one leaves the
        // room for the tiles in place.
        _waitingRoot = card.AddChild(new UiNode("Room") { SizeDelta = new Vector2(240, 84) }).AddChild("Waiting").Fill();
        for (int i = 0; i < Tiles; i++)
            _tiles.Add(_waitingRoot.AddIcon("tile", 60, Theme.Current.BrightAccent).Node);
        card.AddText(Localization.LocalizeCode("purchase_processing_descr"));
        card.AddTestStoreNote(Theme.Current.Body with { Color = Theme.Current.Ink });
    }

    protected override void OnWake()
    {
        base.OnWake();
        Runtime.Current.Events.Paused += HandlePause;
        Runtime.Current.Events.Focused += HandleFocus;
    }

    /// <summary>The tiles hop one after the other.</summary>
    protected override void OnFrame()
    {
        for (int i = 0; i < _tiles.Count; i++)
        {
            // The sine repeats about every 1.05 seconds, and each tile trails the one before it by
            // 0.9 radians, or 0.15 seconds. Max cuts off the negative half, so a tile rests for
            // half of each round.
            float hop = MathF.Max(0, (float)Math.Sin(Runtime.Current.Clock.ExactRealTime * 6 - i * 0.9));
            // Subtracting 1 centres three tiles, at x -76, 0 and 76, so it has to change together
            // with Tiles. The height runs from -12 at rest to 12 at the top.
            _tiles[i].AnchoredPosition = new Vector2((i - 1) * 76, hop * 24 - 12);
        }
    }

    protected override void OnOpenStart()
    {
        base.OnOpenStart();
        // A timer left from an earlier opening would otherwise close this one too soon.
        _delayDisposable?.Dispose();
    }

    protected override void OnOpenComplete()
    {
        base.OnOpenComplete();
        // The delay counts from the end of the opening, in real time.
        _delayDisposable = Runtime.Current.Timers.After(_autoCloseDelay, Close, realTime: true);
    }

    protected override void OnCloseStart()
    {
        _delayDisposable?.Dispose();
        base.OnCloseStart();
    }

    protected override void OnDestroy()
    {
        _delayDisposable?.Dispose();
        // These events belong to the runtime and not to the popup; without this they would go on
        // calling a destroyed popup.
        Runtime.Current.Events.Paused -= HandlePause;
        Runtime.Current.Events.Focused -= HandleFocus;
        base.OnDestroy();
    }

    private void HandleFocus(bool hasFocus) => HandlePause(!hasFocus);
}
