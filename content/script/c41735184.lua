-- Umbravoke Marginalia
local s, id = GetID()

function s.filter(card) return card:IsSetCard(0x262) and not card:IsMonster() and not card:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({cost = aux.BanishCost(Card.IsSpell, LOCATION_GRAVE, 2)}, aux.Searches(s.filter)))
end
