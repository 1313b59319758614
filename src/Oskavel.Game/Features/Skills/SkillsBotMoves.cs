/*
 * Lets the autoplay bot use skills before it places a tile. OnStart finds the managers and follows
 * skill uses, so that BeforePlacing can keep its interval. Answers settles a recharge popup as if
 * an advertisement had been watched.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features.Skills.Recharge;
using Oskavel.Game.Features.Skills.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;
using R3;

namespace Oskavel.Game.Features.Skills;

/// <summary>Recharges empty skills and uses all charged ones, each at its interval.</summary>
public sealed class SkillsBotMoves : BotMoves
{
    private SkillsManager _skillsManager = null!;
    private GameManager _gameManager = null!;
    private int _boosterUsedLastTurn;

    public override IEnumerable<PopupAnswer> Answers => [PopupAnswer.For<AddSkillPopup>(static offer => offer.CloseAsEarned(AddSkillResults.Watched))];

    private int Turn => _gameManager.Session.Value?.Turn.Value ?? 0;

    public override async Task BeforePlacing(CancellationToken token)
    {
        World world = Runtime.Current.World;
        // Copied because the loop below waits between skills, and the manager may clear its map
        // meanwhile.
        SkillBase[] skills = [.. _skillsManager.Skills.Values];
        if (Bot.Config.IsRechargeTurn(Turn) && world.Find<SkillsUIPanel>() is { } panel)
        {
            foreach (SkillBase empty in skills.Where(static skill => skill.ChargesCount.Value == 0))
                panel.GetSkillButton(empty.GetSkillType())?.AutoplayOnlyGetSkillForAds();
        }

        // With an interval of 5 and a last use on turn 10, turns up to 14 stop here and turn 15
        // goes on.
        if (world.Require<GridBehaviour>().GameHexes.Count <= 3 || world.Require<TilesHand>().Tiles.Count <= 2
            || Turn - _boosterUsedLastTurn < Bot.Config.SkillUseInterval)
            return;

        // The filter runs lazily, just before each skill, so it sees what the previous activation
        // and the wait have changed.
        foreach (SkillBase skill in skills.Where(static skill => skill.Alive() && skill.CanActivate()))
        {
            skill.Activate();
            await Wait.Seconds(0.5f, token);
        }
    }

    protected override void OnStart(CompositeDisposable subscriptions)
    {
        _skillsManager = Runtime.Current.World.Require<SkillsManager>();
        _gameManager = Runtime.Current.World.Require<GameManager>();
        // Turns are counted by the session, so a mark from the last level would mislead the
        // interval.
        _gameManager.Session.Subscribe(_ => _boosterUsedLastTurn = 0).AddTo(subscriptions);
        _skillsManager.OnSkillUsedAsObservable().Subscribe(_ => _boosterUsedLastTurn = Turn).AddTo(subscriptions);
    }
}
