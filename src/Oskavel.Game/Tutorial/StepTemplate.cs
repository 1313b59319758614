/*
 * Wraps a function that creates a tutorial step in a node template named after the step's type.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Tutorial;

/// <summary>Templates of steps: <c>StepTemplate.Of&lt;ZoomTutorialStep&gt;()</c>, or with values, <c>StepTemplate.Of(() =&gt; new …)</c>.</summary>
public static class StepTemplate
{
    public static ITemplate<T> Of<T>()
        where T : TutorialStep, new() => Of(static () => new T());

    public static ITemplate<T> Of<T>(Func<T> create)
        where T : TutorialStep => NodeTemplate.Of(typeof(T).Name, node =>
        {
            // The step is attached to the filled node before BuildOn adds to it.
            T step = node.Fill().Add(create());
            step.BuildOn(node);
            return step;
        });
}
