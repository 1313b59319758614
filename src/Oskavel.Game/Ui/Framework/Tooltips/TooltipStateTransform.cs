using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework.Tooltips;

/// <summary>Places one part of a tooltip, such as its arrow, for the side on which the box stands.</summary>
public sealed class TooltipStateTransform(params TooltipStateTransform.StateTransform[] stateTransforms) : Component
{
    public void SetState(TooltipState tooltipState)
    {
        var node = (UiNode)Object;
        foreach (StateTransform entry in stateTransforms)
        {
            if (entry.TooltipState != tooltipState)
                continue;

            node.AnchoredPosition = entry.Position;
            node.LocalEuler = node.LocalEuler with { Z = entry.Rotation };
            node.Pivot = entry.Pivot;
        }
    }

    /// <param name="Rotation">In degrees about the view axis.</param>
    public readonly record struct StateTransform(TooltipState TooltipState, float Rotation, Vector2 Position, Vector2 Pivot);
}
