-- Box of Chalk
local s = GetID()

function s.filter(c) return c:IsSetCard(0xF00) and c:IsMonster() end

function s.initial_effect(c)
  -- "Add 1 "Chalkling" monster from your Deck to your hand."
  c:RegisterEffect(Effect.Activation({}, aux.Searches(s.filter)))
end
