/*
 * Decides whether one transition of an animation graph is open now.
 */
namespace Oskavel.Engine.Animation;

internal sealed record AnimationWay(
    AnimationState? From, AnimationState To, string? Trigger, Func<Animator, bool>? When, float Fade)
{
    public bool IsOpen(Animator animator, AnimationState state, bool hasEnded)
    {
        // Without a trigger, a way from every state could enter its own target again and again.
        if (From != null ? From != state : To == state && Trigger == null)
            return false;
        if (Trigger == null && When == null)
            return hasEnded;
        return (Trigger == null || animator.IsTriggered(Trigger)) && (When == null || When(animator));
    }
}
