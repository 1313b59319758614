using Oskavel.Game.Board.Model;
using R3;

namespace Oskavel.Game.DevTools.Tools.Autoplay;

/// <summary>
/// What one feature teaches the bot. It lies in the feature's folder, is listed in <c>Feature.CreateBotMoves</c>, and overrides only
/// what it needs. Each bot has its own. The tokens are cancelled when the bot stops or the level is left; waits need not catch that.
/// </summary>
public abstract class BotMoves
{
    protected AutoPlay Bot { get; private set; } = null!;

    /// <summary>The answers to the feature's popups. A yes-or-no popup without one gets yes; any other stays open.</summary>
    public virtual IEnumerable<PopupAnswer> Answers => [];

    /// <summary>Called first in a turn, also with an empty hand. Returning true starts the turn again, without a placement.</summary>
    public virtual Task<bool> TryMoveFirst(CancellationToken token) => Task.FromResult(false);

    /// <summary>Called before the hand's current tile is taken, for moves such as using a skill.</summary>
    public virtual Task BeforePlacing(CancellationToken token) => Task.CompletedTask;

    /// <summary>Places a tile that takes more than a slot and a rotation. Returns false for the tiles of other features.</summary>
    public virtual Task<bool> TryPlace(HexCoverData tile, CancellationToken token) => Task.FromResult(false);

    /// <summary>Called when a level's report is opened, to fill in the feature's columns.</summary>
    /// <param name="subscriptions">They end when the report is finished.</param>
    public virtual void Record(LevelReport report, CompositeDisposable subscriptions)
    {
    }

    internal void Start(AutoPlay bot, CompositeDisposable subscriptions)
    {
        Bot = bot;
        OnStart(subscriptions);
    }

    /// <summary>Finds the feature's managers, before any other member is called.</summary>
    /// <param name="subscriptions">They end when the bot stops.</param>
    protected virtual void OnStart(CompositeDisposable subscriptions)
    {
    }
}
