namespace Oskavel.Game.Tutorial.Book;

public sealed class TutorialPopupConfig
{
    public List<TutorialPopupStepConfig> StepsList { get; set; } = [];

    /// <summary>The first entry of a topic, or null.</summary>
    public TutorialPopupStepConfig? GetStepConfig(TutorialPopupStepTypes stepType) => StepsList.Find(step => step.StepType == stepType);
}
