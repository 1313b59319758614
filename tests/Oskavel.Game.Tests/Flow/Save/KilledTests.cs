using System.Numerics;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization;
using R3;

namespace Oskavel.Game.Tests.Flow.Save;

public sealed class KilledTests
{
    /// <summary>
    /// Plays and saves by chance, and kills the process at some moment: between two frames, while a tile is tried, in the middle
    /// of a placement or of a save. What is there afterwards was there before, and is no older than the last save.
    /// </summary>
    [Fact]
    public void A_level_goes_on_as_it_was_whenever_the_process_is_killed()
    {
        const int Kills = 100, KillsToOneStart = 10;
        var random = new Random(5);
        KillableGame life = KillableGame.InEndlessLand();
        List<string> moments = [life.Describe()];
        int saved = 0;
        for (int kill = 0; kill < Kills; kill++)
        {
            DirectoryInfo? left = null;
            for (int i = random.Next(4); i > 0; i--)
            {
                life.Play(life.Place);
                life.Session.ChangeResource(SessionResourceTypes.Tiles, 1);
                moments.Add(life.Describe());
            }

            switch (random.Next(6))
            {
                case 0:
                    life.Game.Runtime.Events.Focus(false);
                    life.Game.Runtime.Events.Focus(true);
                    saved = moments.Count - 1;
                    break;
                case 1:
                    life.Play(life.Put);
                    life.Game.Runtime.Events.Pause(true);
                    life.Game.Runtime.Events.Pause(false);
                    saved = moments.Count - 1;
                    life.Play(life.Manager.CancelGameHexManipulation);
                    break;
                case 2:
                    KillAt(life.Board.OnGameHexPlacedAsObservable(), life.Place);
                    break;
                case 3:
                    KillAt(life.Manager.OnTurnCompleteAsObservable(), life.Place);
                    break;
                case 4:
                    KillAt(life.Saves.OnSessionSavedAsObservable(), life.Saves.SaveProgress);
                    break;
            }

            left ??= life.LeaveBehind();
            int now = moments.LastIndexOf(life.Describe(left));
            now.ShouldBeGreaterThanOrEqualTo(saved, $"kill {kill}");
            if (kill % KillsToOneStart == 0)
            {
                life.Dispose();
                life = KillableGame.After(left);
                life.Describe().ShouldBe(moments[now]);
                moments = [moments[now]];
                saved = 0;
            }
            else
            {
                left.Delete(recursive: true);
                moments.Add(life.Describe());
            }

            void KillAt<T>(Observable<T> moment, Action action)
            {
                using IDisposable killer = moment.Subscribe(_ => left ??= life.LeaveBehind());
                life.Play(action);
                left.ShouldNotBeNull();
            }
        }

        life.Dispose();
    }

    /// <summary>Otherwise the level would pay again, or have paid nothing.</summary>
    [Fact]
    public void What_a_level_pays_is_there_exactly_when_the_level_knows()
    {
        using KillableGame life = KillableGame.InEndlessLand();
        life.Saves.SaveProgress();
        life.Play(life.Place);
        life.World.Require<MonetizationManager>().AddResourceWithMovingPoints(GameResourceTypes.Soft, 10, new Vector2(0.5f), "test");

        List<(int Turn, int Soft)> left = [];
        // The save is written on a worker thread, which a busy machine keeps waiting for many frames.
        while (left.Count < 3000 && left.LastOrDefault().Soft < 10)
        {
            life.Game.Step(4);
            DirectoryInfo folder = life.LeaveBehind();
            left.Add(life.Read(folder, (store, saved) => (saved.Turn, store.GetInt(nameof(GameResourceTypes.Soft)))));
            folder.Delete(recursive: true);
        }

        left.Distinct().ShouldBe([(0, 0), (1, 10)]);
    }

    [Fact]
    public void What_a_level_pays_while_the_player_leaves_it_is_not_paid_again()
    {
        using KillableGame life = KillableGame.InEndlessLand();
        string guid = life.Session.Guid;
        life.Manager.ExitToMainMenu("");
        life.Play(life.Place);
        life.World.Require<MonetizationManager>().AddResourceWithMovingPoints(GameResourceTypes.Soft, 10, new Vector2(0.5f), "test");
        life.Game.Play(10);

        life.Manager.GameState.Value.ShouldBe(GameStates.MainMenu);
        GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value.ShouldBe(10);
        life.Saves.LoadSessionByGuid(guid)!.Turn.ShouldBe(1);
    }

    [Fact]
    public void A_won_level_has_paid_exactly_when_it_says_so()
    {
        using var life = new KillableGame();
        life.Play(() => life.Session.SetComplete(isWin: true));
        life.Game.Play(6);
        int reward = life.Session.RewardData.Soft;

        List<(bool IsPaid, int Soft)> left = [];
        while (left.Count < 30)
        {
            if (left.Count == 1)
                life.Game.Tap("Take it");
            life.Game.Step(4);
            DirectoryInfo folder = life.LeaveBehind();
            left.Add(life.Read(folder, static (store, _) =>
                (store.GetInt(Level.GetLevelRewardKey(LevelTypes.Main, 0)) > 0, store.GetInt(nameof(GameResourceTypes.Soft)))));
            folder.Delete(recursive: true);
        }

        left.Distinct().ShouldBe([(false, 0), (true, reward)]);
    }
}
