using System.Numerics;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework;

/// <summary>A part of the interface that tutorials find by its id and point at.</summary>
public interface IUITarget
{
    string GetTargetId();

    Vector3 GetButtonUiWorldPos();

    UiNode GetRectTransform();
}
