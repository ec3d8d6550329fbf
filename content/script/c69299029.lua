-- Xerunet Statue Walk
local s = GetID()

function s.isStatue(card) return card:IsSetCard(0x2B1) and card:IsTrap() and card:IsType(TYPE_CONTINUOUS) end

function s.isUnwatched(_, p) return Duel.Has(Card.IsFacedown, p, LOCATION_ONFIELD, 0, 2) or Duel.Has(Card.IsTrap, p, LOCATION_GRAVE) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({desc = 1, count = 1, key = 1, possible = aux.TRUE}, aux.SetsFromDeck(s.isStatue)))
  c:RegisterEffect(Effect.Ignition({
    desc = 0, count = 1, key = 2, condition = s.isUnwatched,
  }, aux.Searches(function(m) return m:IsSetCard(0x2B1) and m:IsMonster() end)))
end
