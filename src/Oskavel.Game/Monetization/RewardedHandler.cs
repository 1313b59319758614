using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using R3;

namespace Oskavel.Game.Monetization;

/// <summary>
/// Shows on a button what its reward requires: a ticket, an advertisement, or waiting until one is available. The button is
/// enabled only when the reward can be had.
/// </summary>
/// <remarks><see cref="RewardedButtons.AddRewardedButton"/> makes a button that has one.</remarks>
public sealed class RewardedHandler : Component
{
    [Peer] private MonetizationManager _monetizationManager = null!;
    private readonly Color _plainFace;
    private string _placement = "";
    private IDisposable? _checking;

    public enum States
    {
        Uninitialized = 0,
        AdsWaiting = 1,
        Ads = 2,
        Skip = 3,
    }

    public Button? MainButton { get; init; }

    /// <summary>Takes the colour <see cref="TicketFace"/> while a click would spend a ticket; null for a face that never changes.</summary>
    public Image? Face
    {
        get;
        init => (field, _plainFace) = (value, value?.Color ?? default);
    }

    public Color TicketFace { get; init; }

    /// <summary>What shows in each state.</summary>
    public Dictionary<States, SceneObject> StateConfigs { get; init; } = [];

    /// <summary>Seconds between two checks.</summary>
    public float CheckPeriod { get; init; } = 1;

    public States State { get; private set; }

    /// <summary>The place of the advertisement.</summary>
    public void SetPlacement(string placement)
    {
        _placement = placement;
        if (_checking != null)
            CheckPlacement();
    }

    public void StartChecking()
    {
        StopChecking();
        // The ticket count arrives on subscription, which is the first check.
        _checking = Disposable.Combine(
            GameModel.GetGameResourceParam(GameResourceTypes.SkipTicket, 0).Subscribe(_ => CheckPlacement()),
            Runtime.Current.Timers.Every(CheckPeriod, CheckPlacement));
    }

    public void StopChecking()
    {
        _checking?.Dispose();
        _checking = null;
        MainButton?.IsInteractable = true;
    }

    public void CheckPlacement()
    {
        State = _monetizationManager.HasSkipTicket ? States.Skip
            : _monetizationManager.IsRewardedIsAvailable(_placement) ? States.Ads
            : States.AdsWaiting;
        UpdateSetButtonState();
    }

    public void UpdateSetButtonState()
    {
        foreach ((States state, SceneObject root) in StateConfigs)
            root.SetActive(state == State);
        Face?.Color = State == States.Skip ? TicketFace : _plainFace;
        MainButton?.IsInteractable = State is States.Ads or States.Skip;
        MainButton?.Price = State switch
        {
            States.Ads => "Advertisement",
            States.Skip => "Ticket",
            _ => null,
        };
    }

    protected override void OnEnable() => StartChecking();

    protected override void OnDisable() => StopChecking();
}
