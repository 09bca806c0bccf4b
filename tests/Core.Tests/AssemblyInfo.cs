// The services live in static slots, so tests that fill them take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
