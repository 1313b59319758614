using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Ui.Framework.Hud;

namespace Oskavel.Game.Tests.Tutorial;

/// <summary>
/// Looks at each message of the lessons for a while, in an upright window and in a wide one, and notes where something covers what the
/// lesson lights or taps.
/// </summary>
public sealed class LessonsInSight(TestGame game, TutorialController lessons)
{
    /// <summary>The seconds for which a message has to stay, so that it can be looked at in both windows.</summary>
    public const float ReadingTime = 8;

    private const float Frame = 0.1f;
    private const int FramesToSettle = 20;

    /// <summary>How much of the edge of a light may be covered, in pixels: it is soft.</summary>
    private const float SoftEdge = 12;

    private static readonly (int Width, int Height)[] Windows = [(720, 1280), (1280, 720)];

    private readonly HashSet<(string Step, string Words)> _seen = [];

    public List<string> Faults { get; } = [];

    /// <summary>Does nothing without a message that is new.</summary>
    public void Look()
    {
        if (lessons.CurrentStep.Value is not { CurrentTextBox: { IsHidden: false } box } step || !_seen.Add((step.StepName, box.MainText.Text)))
            return;

        string words = box.MainText.Text;
        foreach ((int width, int height) in Windows)
        {
            game.Runtime.Screen.Set(width, height);
            game.Step(FramesToSettle, Frame);
            if (step.Started && !box.IsHidden && box.MainText.Text == words)
                Faults.AddRange(FindCovered(step, box).Select(part => $"{step.StepName} at {width}×{height}, “{words}”: {part} is covered."));
        }
    }

    private IEnumerable<string> FindCovered(TutorialStep step, TutorialTextBox box)
    {
        Rect window = RectOf((UiNode)step.Object);
        Rect[] covers = [RectOf(box.Panel), RectOf(box.Portrait)];
        if (step.CurrentFinger is { VisualRoot.IsActive: true } finger && TestGame.PointOn((UiNode)finger.Object) is var tip
            && (!window.Contains(tip) || covers.Any(cover => cover.Contains(tip))))
            yield return $"the finger's tip at {tip}";

        // A light around a button may reach beyond the window.
        IEnumerable<UiNode> lit = step.Object.GetAllInChildren<Spotlights>().SelectMany(veil => veil.Bright).Where(node => node.IsActive);
        foreach (Rect light in lit.Select(RectOf).Where(light => light.Width > 1))
        {
            if (!window.Contains(light.Center) || covers.Any(light.Grow(-SoftEdge).Overlaps))
                yield return $"the light at {light.Min} to {light.Max}";
        }

        // The HUD may cover no part of the board that is shown.
        IEnumerable<Rect> pieces = game.Runtime.World.Find<HudLayout>()?.LastingPieces ?? [];
        if (step.ShownOnBoard is { } shown && ScaleTo(window, shown).Grow(-SoftEdge) is var place
            && (!window.Contains(place.Min) || !window.Contains(place.Max) || pieces.Select(piece => ScaleTo(window, piece)).Concat(covers).Any(place.Overlaps)))
            yield return $"the board at {place.Min} to {place.Max}";
    }

    private static Rect ScaleTo(Rect window, Rect part) => Rect.FromCorners(part.Min * window.Size, part.Max * window.Size);

    private static Rect RectOf(UiNode node) => Rect.FromCorners(TestGame.PointOn(node, 0, 0), TestGame.PointOn(node, 1, 1));
}
