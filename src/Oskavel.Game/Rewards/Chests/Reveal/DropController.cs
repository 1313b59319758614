/*
 * Runs the reveal as one task over a queue. The Enqueue methods store how to fill each card, and
 * PlayNext starts RevealAsync, which deals the cards, sends the chest away and, for more than one
 * card, gathers them in the final layout. The skip methods only set flags, which the loops read as
 * they go. All cards must be queued before PlayNext, because a lone card is treated differently
 * and that is decided at the start. OnClose cancels the task and must come before the next
 * PlayNext can act.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Rewards.Chests.Items;
using Oskavel.Game.Rewards.Chests.Reveal.Stage;
using Oskavel.Game.Rewards.Chests.Reveal.Views;

namespace Oskavel.Game.Rewards.Chests.Reveal;

/// <summary>Deals the cards of a chest one by one, then shows them together. Whatever fails on the way, it ends with the close button.</summary>
public sealed class DropController : Component
{
    private const float HoldSeconds = 2, SecondsBetweenFinalCards = 0.1f;

    /// <summary>
    /// Each entry fills a card that is handed to it, so a card is taken from the pool only when its
    /// turn comes.
    /// </summary>
    private readonly Queue<Action<DropBase>> _showQueue = new();
    /// <summary>
    /// The cards filled so far. They stay here after being dealt, for the final layout and for
    /// their return to the pool.
    /// </summary>
    private readonly List<DropBase> _items = [];
    private readonly Dictionary<GameContentTypes, IViewFactory> _factories = new()
    {
        [GameContentTypes.Unique] = new UniqueViewFactory(),
        [GameContentTypes.Super] = new SuperViewFactory(),
        [GameContentTypes.Life] = new LifeViewFactory(),
    };

    /// <summary>
    /// Set from PlayNext until Stop, so also after the reveal has ended and the close button is
    /// waiting.
    /// </summary>
    private CancellationTokenSource? _running;
    private bool _skipAll, _skipDelay, _canSkipSingle;

    /// <summary>Raised as each card is revealed, with the number of cards that are left.</summary>
    public event Action<int>? OnQueueOpen;

    /// <summary>Raised when the chest has been shown and the reveal starts.</summary>
    public event Action? OnShowFinish;

    /// <summary>Raised after the last card, before the chest leaves.</summary>
    public event Action? OnHideStart;

    public required UiNode DropParent { get; init; }

    public required BackgroundColorSwitcher BgSwitcher { get; init; }

    public required FinalLayout FinalLayout { get; init; }

    public required Label YouGotText { get; init; }

    public required Chest3dHandler Chest3dHandler { get; init; }

    public required Button CloseButton { get; init; }

    public required Button SkipButton { get; init; }

    /// <summary>Covers the screen during the reveal, and ends the hold of a card.</summary>
    public required Button OpenButton { get; init; }

    public void EnqueueContent(GameContentTypes type, RarityType rarityType, string id)
    {
        bool isUnique = type == GameContentTypes.Unique;
        UiNode group = isUnique ? FinalLayout.Unique : FinalLayout.Super;
        // Only unique things colour the background by rarity. Creatures share the group of the
        // super tiles. The factory is looked up when the card is filled, so a failure there is
        // caught in TryFillNextCard.
        Enqueue(isUnique ? rarityType : null, card => card.ShowContent(type, rarityType, id, group, _factories[type]));
    }

    public void EnqueueResource(GameResourceTypes type, int amount) =>
        Enqueue(background: null, card => card.ShowResource(type, amount, FinalLayout.Resource));

    /// <summary>Starts the reveal, once for each opening.</summary>
    public void PlayNext()
    {
        if (_running != null)
            return;

        _running = new CancellationTokenSource();
        // RevealAsync runs at once up to its first wait and reads these flags, so they are cleared
        // before it starts.
        _skipAll = _skipDelay = _canSkipSingle = false;
        ShowSkipButtons(true);
        OnShowFinish?.Invoke();
        TaskUtils.AvoidUnobserved(TaskUtils.SkipCancelException(RevealAsync(_running.Token)));
    }

    public void SkipAll() => _skipAll = true;

    /// <summary>Acts only while a card is held.</summary>
    public void SkipDelay() => _skipDelay = _canSkipSingle;

    /// <summary>Ends the reveal wherever it is, and gives back all cards, views and rooms.</summary>
    public void OnClose()
    {
        // The reveal is cancelled first, so that it does not go on dealing while its queue and
        // cards are taken away.
        Stop();
        _showQueue.Clear();
        foreach (IViewFactory factory in _factories.Values)
            factory.Clear();
        foreach (DropBase card in _items)
        {
            card.Rebind();
            card.ReturnToPool();
        }

        _items.Clear();
        foreach (Component part in (Component[])[OpenButton, SkipButton, YouGotText, FinalLayout, CloseButton])
            part.Object.SetActive(false);
    }

    protected override void OnDestroy() => Stop();

    private static void PutAside(DropBase card)
    {
        // The hide motion leaves the card shifted, small and transparent. Rebind undoes that, so
        // the card is ready for the final layout.
        card.Rebind();
        card.Object.SetActive(false);
    }

    private void Stop()
    {
        _running?.Cancel();
        _running?.Dispose();
        _running = null;
    }

    private void Enqueue(RarityType? background, Action<DropBase> fill)
    {
        // The first entry colours the background while the chest is still closed. With a rare
        // landmark and then coins, the rare colour is set here and the default one when the coins
        // are dealt.
        if (_showQueue.Count == 0)
            SetBackground(background);
        _showQueue.Enqueue(card =>
        {
            // Filling comes first, so a card that fails to fill leaves the background as it was.
            fill(card);
            SetBackground(background);
        });
    }

    private void SetBackground(RarityType? rarity)
    {
        if (rarity is { } shown)
            BgSwitcher.SetByRarity(shown);
        else
            BgSwitcher.SetDefault();
    }

    private void ShowSkipButtons(bool areShown)
    {
        OpenButton.Object.SetActive(areShown);
        SkipButton.Object.GetOrAdd<Group>().Show(areShown);
    }

    private async Task RevealAsync(CancellationToken token)
    {
        try
        {
            // Counted now, because dealing empties the queue.
            bool isSingle = _showQueue.Count == 1;
            await DealAllAsync(isSingle, token);
            await HideChestAsync(token);
            // A lone card is still standing in its place, and if no card could be filled there is
            // nothing to lay out.
            if (!isSingle && _items.Count > 0)
                await ShowFinalLayoutAsync(token);
        }
        finally
        {
            // After a cancel the screen is being closed or destroyed, so the button stays away.
            // After an error it still appears, and the player can leave.
            if (!token.IsCancellationRequested)
                CloseButton.Appear();
        }
    }

    private async Task DealAllAsync(bool isSingle, CancellationToken token)
    {
        while (_showQueue.Count > 0 && !_skipAll)
        {
            if (TryFillNextCard() is { } card)
                await DealAsync(card, staysInPlace: isSingle, token);
        }

        // Fills the cards left by a skip without playing them, so that they still reach the final
        // layout. With five cards and a skip during the second, three pass through here.
        while (_showQueue.Count > 0)
        {
            if (TryFillNextCard() is { } card)
                PutAside(card);
        }
    }

    private async Task HideChestAsync(CancellationToken token)
    {
        ShowSkipButtons(false);
        OnHideStart?.Invoke();
        if (Chest3dHandler.Chest is { } chest)
        {
            // The end of the chest's motion arrives as a callback. Waiting on a flag lets the
            // token break off the wait.
            bool isGone = false;
            chest.Hide(() => isGone = true);
            await Wait.Until(() => isGone, token);
            Chest3dHandler.RemoveChest();
        }
    }

    /// <summary>Returns null for a card that cannot be shown. It is logged and left out, and the rest are skipped.</summary>
    private DropBase? TryFillNextCard()
    {
        DropBase card = Pool.Instance.CreateUIObject(DropBase.Template, DropParent);
        card.ResetRect();
        // The constructor does not set the starting values, so new cards need this as much as used
        // ones.
        card.Rebind();
        try
        {
            // The entry leaves the queue before it runs, so one that fails is not tried again and
            // the loops come to an end. A card joins the list only once it is filled.
            _showQueue.Dequeue()(card);
            _items.Add(card);
            return card;
        }
        catch (Exception error)
        {
            Log.Error($"A card of the chest cannot be shown: {error}");
            card.ReturnToPool();
            SkipAll();
            return null;
        }
    }

    private async Task DealAsync(DropBase card, bool staysInPlace, CancellationToken token)
    {
        Chest3dHandler.Chest?.Open();
        OnQueueOpen?.Invoke(_showQueue.Count);
        await card.PlayAndWaitShow(Chest3dHandler.Mouth, token);

        (_canSkipSingle, _skipDelay) = (true, false);
        // Holds the card for up to two seconds of frame time. The flag was cleared just above, and
        // SkipDelay has no effect during the turn, so an early tap does not cut the hold short.
        for (float held = 0; held < HoldSeconds && !_skipDelay && !_skipAll; held += Runtime.Current.Clock.DeltaTime)
            await Wait.NextFrame(token);
        _canSkipSingle = false;
        // A lone card stays on show until OnClose, as no final layout follows it.
        if (staysInPlace)
            return;

        // A tap on the held card also drops its hide motion. SkipAll ends the hold but still lets
        // the card leave in its usual way.
        if (!_skipDelay)
            await card.PlayAndWaitHide(token);
        PutAside(card);
    }

    private async Task ShowFinalLayoutAsync(CancellationToken token)
    {
        // The cards join their groups before Arrange, so that the layout counts them all, though
        // they are still inactive.
        foreach (DropBase card in _items)
            card.SetFinalParent();
        FinalLayout.Object.SetActive(true);
        FinalLayout.Arrange();
        _ = YouGotText.Object.GetOrAdd<Group>().Show(true);
        foreach (DropBase card in _items)
        {
            card.Object.SetActive(true);
            card.ShowFinalAnim();
            SoundManager.Instance.PlaySound(SoundPlacements.CHEST_FINAL_REWARD_ITEM_SHOW);
            // Each card starts 0.1 s after the one before, while its growth takes 0.3 s, so about
            // three are growing at a time.
            await Wait.Seconds(SecondsBetweenFinalCards, token);
        }
    }
}
