-- Not Another Word
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({}, aux.NegatesTheirMonsters()))
end
