namespace Oskavel.Game.Tutorial.Book;

/// <summary>The pages of one topic.</summary>
public sealed class TutorialPopupStepConfig
{
    /// <summary>The code of its title.</summary>
    public string StepName { get; set; } = "";

    public TutorialPopupStepTypes StepType { get; set; }

    /// <summary>The number of won main levels from which the <see cref="HelpPopup"/> lists it.</summary>
    public int KnownFromProgress { get; set; }

    public List<Screen> Screens { get; set; } = [];

    /// <param name="Sprite">The name of the page's picture.</param>
    /// <param name="Text">The code of the words below it.</param>
    public sealed record Screen(string Sprite, string Text);
}
