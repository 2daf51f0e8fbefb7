namespace Dunetrekka.Game;

public sealed partial class CollectionInstantiator<TV, TM>
{
    /// <summary>A view and the model it shows. Disposing it parts the two and leaves the view.</summary>
    public sealed class Link(TV view, TM model, IDisposable connection) : IDisposable
    {
        IDisposable? connection = connection;

        public TV View => view;

        public TM Model => model;

        public void Dispose()
        {
            if (connection is null) throw new ObjectDisposedException(view.Object.Name, $"Link to {model} already disposed");
            connection.Dispose();
            connection = null;
        }
    }
}
