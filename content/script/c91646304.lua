-- Page Who Tags Along
local s = GetID()

function s.isMaster(m) return m:IsFaceup() and m:IsType(TYPES_EXTRA_DECK) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, count = 1, key = 1,
    condition = aux.Exists(s.isMaster, LOCATION_MZONE),
  })
end
