namespace Oskavel.Game.DevTools.Tools.Autoplay;

/// <summary>For a feature that has no moves, and answers that don't depend on the bot's settings.</summary>
public sealed class BotAnswers(params PopupAnswer[] answers) : BotMoves
{
    public override IEnumerable<PopupAnswer> Answers => answers;
}
