/*
 * Walks the canvases from the end of the list and each tree from its last child, so the first
 * graphic found is the one on top. At makes a ray from the screen point with each canvas's own
 * camera, and Top carries it down the tree, testing children before their parent. Nothing is kept
 * between calls, so a result holds only until the scene changes.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Ui.Events;

/// <summary>Finds what lies on top under a point of the screen, as things are now, not as they were last drawn.</summary>
internal sealed class HitTest(List<Canvas> canvases)
{
    public UiNode? At(Vector2 screen, ulong layers = Layers.All)
    {
        for (int i = canvases.Count - 1; i >= 0; i--)
        {
            if (canvases[i].Camera is not { IsOn: true } camera)
                continue;
            if (Top(canvases[i].Node, camera.ScreenRay(screen), layers, isRoot: true) is { } hit)
                return hit;
        }

        return null;
    }

    private static UiNode? Top(SceneObject thing, in Ray ray, ulong layers, bool isRoot = false)
    {
        if (!thing.IsActive)
            return null;

        var node = thing as UiNode;
        Vector2 point = default;
        bool isInPlane = false;
        if (node != null)
        {
            if (node.OwnCanvas != null && !isRoot)
                return null;
            isInPlane = node.TryHit(ray, out point);
            foreach (Component component in node.ComponentList)
            {
                if (component is not { IsOn: true, IsDestroyed: false })
                    continue;
                if (component is Group { BlocksInput: false })
                    return null;
                // A mask hides its whole subtree from points outside its rectangle, even children
                // that reach beyond it.
                if (component is Mask && !(isInPlane && node.Rect.Contains(point)))
                    return null;
            }
        }

        // The last child is drawn over the others, and all of them over their parent.
        for (int i = thing.ChildList.Count - 1; i >= 0; i--)
        {
            if (Top(thing.ChildList[i], ray, layers) is { } hit)
                return hit;
        }

        // The layer filter comes after the children, so a node on another layer can still contain
        // one that is hit.
        if (node == null || !isInPlane || !layers.Has(node.Layer))
            return null;
        foreach (Component component in node.ComponentList)
        {
            if (component is Graphic { IsOn: true, IsDestroyed: false, TakesHits: true } graphic && graphic.IsHit(point, ray))
                return node;
        }

        return null;
    }
}
