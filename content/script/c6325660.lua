-- Vorrane Eviction
local s = GetID()

function s.isLodger() return aux.IsMonsterEffect() and Duel.GetChainLocation() & (LOCATION_HAND | LOCATION_GRAVE) ~= 0 end

function s.isBarred(m) return m:IsAttribute(ATTRIBUTE_EARTH | ATTRIBUTE_WATER | ATTRIBUTE_FIRE | ATTRIBUTE_WIND) end

function s.initial_effect(c)
  local servedIn = 0
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_CHAINING, any = true, range = LOCATION_HAND, condition = aux.AnswersOpponent(s.isLodger),
    operation = function() servedIn = Duel.GetTurn() end,
  })
  aux.AddBylaw(c, aux.Destroys(nil, 0, LOCATION_MZONE), function() return servedIn == Duel.GetTurn() end, s.isBarred, 3)
end
