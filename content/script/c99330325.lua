-- The Hills Change Places
local s = GetID()

function s.isGargantar(c) return c:IsSetCard(0x1D7) and c:IsMonster() end

function s.changePlaces(_, p)
  Duel.Destroy(Duel.GetCards(p, LOCATION_MZONE, LOCATION_MZONE))
  for _, side in ipairs {p, 1 - p} do
    Duel.SpecialSummon(Duel.Select(SELECT_SPECIAL_SUMMON, p, s.isGargantar, LOCATION_DECK, 0), side, POS_FACEUP_ATTACK)
  end
  Duel.ShuffleDeck(p)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, countsNegated = true, key = 1, category = CATEGORY_DESTROY | CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK,
    possible = function(_, p) return Duel.CountCards(p, LOCATION_MZONE, LOCATION_MZONE) > 0 and Duel.Has(s.isGargantar, p, LOCATION_DECK, 0, 2) end,
    operation = s.changePlaces,
  })
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_GRAVE, count = 1, key = 2, condition = function(e) return e:GetHandler():GetTurnID() ~= Duel.GetTurn() end, cost = aux.BanishSelf,
  }, aux.Searches(s.isGargantar)))
end
