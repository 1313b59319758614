/*
 * Passes each pointer callback on to the stream of its kind, so a node can be observed without a
 * handler class. While it is on, PointerRouter can stop its search for press, click and hover
 * handlers here, whereas drags and scrolls go past it to the ancestors.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;

namespace Oskavel.Engine.Ui.Events;

/// <summary>Publishes the pointer events of a node, for nodes that have no handler component of their own.</summary>
public sealed class PointerListener : Component, IPressHandler, IClickHandler, IHoverHandler
{
    public EventStream<UiPointer> Pressed { get; } = new();
    public EventStream<UiPointer> Released { get; } = new();
    public EventStream<UiPointer> Clicked { get; } = new();
    public EventStream<UiPointer> Entered { get; } = new();
    public EventStream<UiPointer> Exited { get; } = new();

    void IPressHandler.OnPress(UiPointer pointer) => Pressed.Raise(pointer);
    void IPressHandler.OnRelease(UiPointer pointer) => Released.Raise(pointer);
    void IClickHandler.OnClick(UiPointer pointer) => Clicked.Raise(pointer);
    void IHoverHandler.OnEnter(UiPointer pointer) => Entered.Raise(pointer);
    void IHoverHandler.OnExit(UiPointer pointer) => Exited.Raise(pointer);
}
