/*
 * Adds the controls that give and reset the player's stored resources, and those that change
 * score, tiles and keys of the running session. Wallet changes go through GameModel, either as a
 * saturating addition in Give or as a plain set to 0, and the count labels follow by subscription.
 * Session controls look the session up on each click, so they do nothing while none runs.
 */
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu.Widgets;
using Oskavel.Game.Flow.Sessions;
using R3;

namespace Oskavel.Game.DevTools.Menu.Pages;

// The wallet, and the amounts of the running level
public sealed partial class GameDevMenuContent
{
    /// <summary>
    /// Drives the booster tabs as well as the buttons that reset or raise all of them, so a booster
    /// added here appears in all three. The name also forms the tab path and the button labels.
    /// </summary>
    private static readonly (string Name, GameResourceTypes Type)[] Boosters =
    [
        ("Chameleon", GameResourceTypes.ChameleonBooster),
        ("Stash", GameResourceTypes.StashBooster),
        ("Eraser", GameResourceTypes.EraserBooster),
        ("Hint", GameResourceTypes.HintBooster),
    ];

    private void AddWallet()
    {
        AddGiver("Add hard", GameResourceTypes.HardCurrency, 100, "Game/Hard");
        AddGiver("Add soft", GameResourceTypes.Soft, 100, "Game/Soft");
        AddReset("Reset soft", GameResourceTypes.Soft, "Game/Soft");
        AddCounted("Tickets", "Add Skip tickets", "Reset skip tickets", GameResourceTypes.SkipTicket, "Game/Skip Ticket");
        foreach ((string name, GameResourceTypes type) in Boosters)
            AddCounted(name, $"Add {name}", $"Reset {name}", type, $"Game/Boosters/{name}");
    }

    private void AddScoreAndBoosterTotals()
    {
        _devMenu.CreateIntInputButton("Add Score", "Add", 1, AddScore, "Game/Score");
        _devMenu.CreateButton("Reset all", () => Array.ForEach(Boosters, booster => GameModel.SetGameResourceParam(booster.Type, 0)), "Game/Boosters");
        _devMenu.CreateButton("+10 all", () => Array.ForEach(Boosters, booster => Give(booster.Type, 10)), "Game/Boosters");
        foreach (int amount in (int[])[1, 5, 10, 50, 100, 500])
            _devMenu.CreateButton($"+{amount} Score", () => AddScore(amount), "Game/Score");

        void AddScore(int amount)
        {
            // The buttons outlive a session, so its presence is checked at each click and not when
            // they are created.
            if (FindSession() != null)
                _gameManager.AddScore(amount);
        }
    }

    /// <summary>
    /// Giving goes through the action passed in, so that the game manager's own method does it,
    /// while taking away changes the session's resource directly by a negative amount.
    /// </summary>
    private void AddSessionResource(string name, SessionResourceTypes type, Action<int> add)
    {
        foreach (int amount in (int[])[1, 5])
        {
            _devMenu.CreateButton($"+{amount} {name}", () =>
            {
                if (FindSession() != null)
                    add(amount);
            }, $"Game/{name}");
            _devMenu.CreateButton($"-{amount} {name}", () => FindSession()?.ChangeResource(type, -amount), $"Game/{name}");
        }
    }

    private void AddCounted(string name, string addLabel, string resetLabel, GameResourceTypes type, string tabName)
    {
        DevMenuLabel label = _devMenu.CreateLabel("", tabName);
        // The label is created empty and gets its text from this subscription, which also keeps it
        // right when the amount changes elsewhere in the game.
        GameModel.GetGameResourceParam(type, 0).Subscribe(count => label.SetLabel($"{name} Count: {count}")).AddTo(_compositeDisposable);
        AddGiver(addLabel, type, 1, tabName);
        AddReset(resetLabel, type, tabName);
    }

    private void AddGiver(string label, GameResourceTypes type, int initial, string tabName) =>
        _devMenu.CreateIntInputButton(label, "Add", initial, amount => Give(type, amount), tabName);

    private void AddReset(string label, GameResourceTypes type, string tabName) =>
        _devMenu.CreateButton(label, () => GameModel.SetGameResourceParam(type, 0), tabName);

    /// <summary>
    /// The sum is made in long and then clamped to the int range, so a large input cannot wrap
    /// round: 2,147,483,600 plus 100 is stored as 2,147,483,647.
    /// </summary>
    private static void Give(GameResourceTypes type, int amount) =>
        GameModel.SetGameResourceParam(type, int.CreateSaturating((long)GameModel.AmountOf(type) + amount));
}
